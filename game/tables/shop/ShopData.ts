import type { Id, Int } from '../kinds';

/** The shops. */
export interface ShopData {
  ShopName: string;
  /** Its place among the tabs; shops with the same one share a tab. */
  ShopSort: Int;
  /** Its place among the shops of its tab. */
  TabSort?: Int;
  /** The function that must be open. */
  ShopOpenId?: Id<'ActivateData'>;
  RedTipsNo?: Id<'RedTipsData'>;
  /** The red point of a good that the player waits for. */
  WishRedTipsNo?: Id<'RedTipsData'>;
  /** The function that the button beside its goods leads to. */
  JumpToView?: Id<'ActivateData'>;
  /** What the player has: moneys by their type, and items by their number. */
  CurrencyDisplay: Int[];
}

export type KeyArt = 'shop_tab_{}_1_png' | 'shop_tab_{}_2_png';
