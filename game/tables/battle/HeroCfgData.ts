import type { Id, Int } from '../kinds';

/** The cards that a hero draws when he comes back to life. */
export interface HeroCfgData {
  /** The last one is the final card. */
  CardBuffIds: Id<'BuffData'>[];
  /** So many draws, or this chance in percent, give the final card. */
  CardCount: Int;
  CardRate: Int;
}

export type Table = HeroCfgData;
