import type { ById, Int } from '../kinds';

/** What the next level of holy equipment costs. */
export interface PyxStrengData {
  RoleGrade: Int;
  NeedCnt: Int;
}

/** By item, then by level. */
export type Table = ById<ById<PyxStrengData>>;
