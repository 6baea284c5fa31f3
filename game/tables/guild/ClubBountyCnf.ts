import type { Id, Int } from '../kinds';

interface Place {
  x: Int;
  y: Int;
}

/** The rules of the guild's bounty boss. */
export interface ClubBountyCnf {
  /** The day of the server on which it first comes, and from when on its building is open then. */
  ServerDay: Int;
  ActivateTime: string;
  /** When it comes each day, and for how many seconds it stays. */
  StartTime: string;
  Period: Int;
  /** So many battles of a day count. */
  Attempts: Int;
  /** For a battle that counts, and for all who have helped to beat it. */
  FightReward: Id<'RewardData'>;
  WinReward: Id<'RewardData'>;
  /** Where those who fight it stand: at rest and in battle, large and small. */
  ARRAY_POS: Place[];
  ARRAY_POS_FIGHTING: Place[];
  MINI_ARRAY_POS: Place[];
  MINI_ARRAY_POS_FIGHTING: Place[];
}

export type Table = ClubBountyCnf;
