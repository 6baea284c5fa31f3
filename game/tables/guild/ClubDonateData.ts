import type { ById, Id, Int } from '../kinds';

/** What members give for the guild, each kind once a day. */
export interface ClubDonateData {
  Name: string;
  /** The money, by its key, and how much. */
  Money: 'cash' | 'realyuanbao';
  Price: Int;
  /** What the guild learns, and what the player gets. */
  Exp: Int;
  RewardNo: Id<'RewardData'>;
}

export type Table = ById<ClubDonateData>;
