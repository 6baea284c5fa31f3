import type { Art, ById } from '../kinds';

/** How the page of gifts for a hero looks. */
export interface HeroCustomMadeConf {
  /** The ground of its rows. */
  ItemBG?: Art<'{}_png', string>;
}

/** By type and sub-type of the activity; 1 and 1 for all others. */
export type Table = ById<ById<HeroCustomMadeConf>>;
