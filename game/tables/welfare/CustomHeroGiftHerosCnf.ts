import type { ById, Id } from '../kinds';

/** A hero that gifts can be made for, and what the paid packs bring for him. */
export interface CustomHeroGiftHerosCnf {
  PackItemNo: Id<'ItemData'>;
  PieceItemNo: Id<'ItemData'>;
}

/** By activity, then by hero. */
export type Table = ById<ById<CustomHeroGiftHerosCnf>>;
