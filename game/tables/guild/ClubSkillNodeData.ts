import type { ById, Int } from '../kinds';

/** A node of a career's wheel. */
export interface ClubSkillNodeData {
  Attr: string;
  /** What it adds on each level, in 1/10000. */
  Value: Int;
}

/** The nodes of each career, in their order. */
export type Table = ById<ClubSkillNodeData[]>;
