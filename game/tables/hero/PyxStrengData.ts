import type { ById, Id, Int } from '../kinds';

/** What the next star of holy equipment costs. */
export interface PyxStrengData {
  RoleGrade: Int;
  ItemNo: Id<'ItemData'>;
  NeedCnt: Int;
}

/** By item, then by the stars that it has then. */
export type Table = ById<ById<PyxStrengData>>;
