import type { ById, ByName, Id, Int } from '../kinds';

/** What refining holy equipment costs and brings. */
export interface PyxRefineData {
  RoleGrade: Int;
  NeedItems: { ItemNo: Id<'ItemData'>; ItemCnt: Int }[];
  /** All that its degree adds. */
  Attrs: ByName<number>;
}

/** By item, then by the degree that it has then. */
export type Table = ById<ById<PyxRefineData>>;
