import type { ById, Id } from '../kinds';

/** The places of the guardians, the best one first. */
export interface JetGuardRank {
  /** The title that goes with it, and what that adds. */
  Name: string;
  Title: Id<'NameTitleAttrCnf'>;
}

export type Table = ById<JetGuardRank>;
export type KeyArt = 'icon_chenghao_{}_ysz_png';
