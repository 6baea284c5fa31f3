import type { Art, ById, ByName, Id, Int } from '../kinds';

/** A spirit that lives in a badge. The rarities first come up in ascending order: tabs stand in that one. */
export interface GoldBadgeInfo {
  Name: string;
  icon: Art<'icon/badgeBig/{}.png'>;
  Rare: Int;
  SortNo: Int;
  /** 1 attack, 2 life, 3 skill. */
  BadgeType: Art<'img_bowuzhi_{}_png'>;
  /** The fragments that wake it. */
  NeedItemNo: Id<'ItemData'>;
  NeedItemCnt: Int;
  /** Its suit, counted from 1; 0 for none. */
  SuitNo: Int;
  /** What each level adds to all heroes. */
  Attrs: ByName<Int>;
  /** The levels and the stars that bring more. */
  LvAttr?: Int[];
  StarAttr?: Int[];
  /** 1: only seen by those who have it. */
  Hide?: Int;
  Info: string;
}

export type Table = ById<GoldBadgeInfo>;
