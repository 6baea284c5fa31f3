import type { ById, Int } from '../kinds';

/** What an office allows: 0 leader, 3 vice leader, 1 elite, 2 member. */
export interface ClubOfficeData {
  /** Says who may join. */
  IsCondition?: Int;
  /** Answers those who ask. */
  IsRequest?: Int;
  IsDisband?: Int;
  IsExit?: Int;
  IsKick?: Int;
  /** Gives offices. */
  IsOffice?: Int;
  /** Writes to all. */
  IsMail?: Int;
  /** Changes name and emblem. */
  IsClubName?: Int;
  IsNotice?: Int;
}

export type Table = ById<ClubOfficeData>;
