import type { ById, Int } from '../kinds';

/** What it costs to reset a trained hero, by his star rank. */
export interface HeroReset {
  /** In diamonds. */
  ConsumeRealYuanBao: Int;
}

export type Table = ById<HeroReset>;
