import type { Art, Id, Int } from '../kinds';

/** What can be bought for a time. */
export interface PrivilegeShopData {
  Rank: Int;
  /** Who recommends it, and the picture of its name. */
  Hero: Art<'icon/npc/{}.png'>;
  Name: Art<'img_tequan_{}_ysz_png'>;
  Name2: string;
  Txt: string;
  RewardNo: Id<'RewardData'>;
  /** The tag on its row: 1 for ever, 2 a month, 3 once a week. */
  Kind: 1 | 2 | 3;
  /** The price in diamonds, or else what is bought with money. */
  YuanBao?: Int;
  ChongZhiID?: Id<'PayData'>;
  /** How many seconds it lasts. */
  Time: Int;
  /** Of the bounty board: which renewal brings which quality for sure. */
  Xuanshang?: [Int, Int][];
}
