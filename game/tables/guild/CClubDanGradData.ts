import type { ById, Int } from '../kinds';

/** The grades of the guilds' league. */
export interface CClubDanGradData {
  Name: string;
  /** The score that it takes. */
  Score: Int;
}

export type Table = ById<CClubDanGradData>;
