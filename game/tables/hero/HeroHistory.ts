import type { ById } from '../kinds';

/** The past of a hero. */
export interface HeroHistory {
  Pages: string[];
}

export type Table = ById<HeroHistory>;
