import type { Id, Int } from '../kinds';

/** The pits in which eggs hatch. */
export interface HatchConf {
  /** Those that a privilege opens. */
  privilegeSlot: Int[];
  /** The grade of the spirit tree that opens each of the others, the first one first. */
  TreesGrade: Int[];
  /** What some eggs give besides. */
  GetItem: Id<'ItemData'>;
  /** After so many of these eggs a legendary spirit is sure. */
  Sure: { ItemNo: Id<'ItemData'>; Cnt: Int };
}

export type Table = HatchConf;
