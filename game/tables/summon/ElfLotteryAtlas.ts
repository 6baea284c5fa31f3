import type { Id, Int } from '../kinds';

/** The cards of the atlas, by creature. */
export interface ElfLotteryAtlas {
  /** The creature with its first star. */
  ItemNo: Id<'ItemData'>;
  Sort: Int;
  /** 1 marks the highest class. */
  IsHighest?: Int;
  /** What each star of the card gives, the first one first. */
  Star: AtlasStar[];
}

export interface AtlasStar {
  AttrNo: Id<'ElfAtlasAttr'>;
  /** Soul power, once. */
  SendSoul: Int;
}

export type KeyArt =
  'icon/spirit/{}.png' | 'ui2/spirit/atlas/fetter/fetter_spirit_{}.png' | 'ui2/spirit/atlas/fetter/fetter_mask_{}.png';
