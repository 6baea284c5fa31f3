import type { Art, Id, Int } from '../kinds';

/** The modes of the training menu. */
export interface Experience {
  /** The same as its key. */
  floor: Int;
  FuncNo: Id<'ActivateData'>;
  Name: string;
  /** 1: still to come. */
  NoOpen?: Int;
  BgImg: Art<'proving_{}_jpg', string>;
  /** What it brings. */
  Output: string;
  /** Its battles that may go on behind. */
  FightType?: Int[];
  FightComPos?: { x: Int; y: Int };
  RedTips?: { redNo?: Id<'RedTipsData'>[]; sysRedNo?: Int[]; newFunNo?: Int[] };
}
