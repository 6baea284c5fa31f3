import type { Art, Id, Int } from '../kinds';

/** Packs for real money that are there for a while. The number tells the kind: 8xxxx for spirits, 110xxx for the grid of lives. */
export interface ActLimitGift {
  Name: string;
  /** Packs of a type belong together. */
  Type: Int;
  Sort: Int;
  /** The picture behind it. */
  SkinIndex?: Int;
  /** How much more it is worth than it costs, in percent. */
  PercentShow?: Art<'img_xianshilibao_{}_ysz_png'>;
  ChongZhiID: Id<'PayData'>;
  RewardNo: Id<'RewardData'>;
  LimitBuyNum: Int;
  /** How long it stays. */
  Hours: Int;
  TabBg?: Art<'img_xianshilibao_fenye{}_png'>[];
  TabTitle?: Art<'{}_png', string>;
  /** What else its tab says: state 1 shows the number. */
  ViewSkinParams?: { state: Int; param: Int };
  /** It comes when this function opens. */
  FuncNo?: Id<'ActivateData'>;
  /** It comes once that one is sold out. */
  AfterBuyAll?: Id<'ActLimitGift'>;
  /** 1: it is worth twice its price, else three times. */
  ShowDouble?: Int;
  /** It comes with the first hero of this star rank. */
  HeroRare?: Int;
}
