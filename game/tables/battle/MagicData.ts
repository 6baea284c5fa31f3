import type { Art, Id, Int } from '../kinds';

/** The magic wares, by numbers of their own. */
export interface MagicData {
  /** As it lies in the bag. */
  ItemNo: Id<'ItemData'>;
  Name: string;
  MagicImg: Art<'icon/itemBig/{}.png'>;
  /** Its fragments, and how many of them wake it. */
  ChipNo: Id<'ItemData'>;
  ChipCnt: Int;
  /** What it adds at first, to the box and to every hero. */
  MagicAttrNo: Id<'MagicBaseAttr'>;
  HeroAttrNo: Id<'MagicBaseAttr'>;
}
