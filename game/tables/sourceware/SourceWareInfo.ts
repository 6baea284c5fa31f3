import type { ByName, Id, Int } from '../kinds';

/** A kind of source ware. Its pictures are named after it. */
export interface SourceWareInfo {
  Name: string;
  Rare: Int;
  /** The layout of its chips. */
  ChipNo: Id<'SourceWarePos'>;
  /** 1: it can be copied, for so many copy items. */
  IsCopy?: Int;
  CopyItemCnt?: Int;
  Info: string;
  /** What it adds to the heroes who carry it, besides its chips. */
  Attrs: ByName<number>;
}

export type KeyArt = 'icon/sourceWare/{}.png';
