import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { type Attrs, HeroItemInfo } from '../../records/HeroItemInfo';

/** Knows what pieces are worth that heroes wear. */
export class EquipUitls {
  /** Of an item at a level. */
  static equipApNum(itemNo: number, level = 0): number {
    return EquipUitls.calcAttrScore(AttrUtil.getEquipAttrs(itemNo, level));
  }

  /** Of a piece with all that its owner has made of it. */
  static getEquipScore(piece: BagItemInfo): number {
    return EquipUitls.calcAttrScore(AttrUtil.getPieceAttrs(piece));
  }

  static calcAttrScore(attrs: Attrs = {}): number {
    return Math.round(HeroItemInfo.getScore(attrs));
  }
}
