import type { Art, ById, Id, Int } from '../kinds';

/** The kinds of treasure hunts. */
export interface TreasuresHuntCnf {
  Name: string;
  Bg: Art<'ui2/bg/{}.jpg', string>;
  /** What is paid with: so many for the first draw of a day, and for each later one. */
  Ticket: Id<'ItemData'>;
  First: Int;
  Later: Int;
  /** Boxes that open after so many draws. */
  Boxes: { At: Int; Reward: Id<'RewardData'> }[];
  /** What another grand prize costs in diamonds, after the first change of a day. */
  Refresh: Int;
}

export type Table = ById<TreasuresHuntCnf>;
