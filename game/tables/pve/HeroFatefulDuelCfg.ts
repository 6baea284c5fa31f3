import type { Art, ById, Int } from '../kinds';

/** By the type of its activity, and by its sub-type: how a duel of fate looks. */
export interface HeroFatefulDuelCfg {
  /** The scene behind it, its title, and the ground of what lies below. */
  ImgBg1: Art<'ui2/bg/{}.jpg', string>;
  ImgBg2: Art<'{}_png', string>;
  ImgBg3: Art<'{}_png', string>;
  ImgBuff: Art<'{}_png', string>;
  ImgRank: Art<'{}_png', string>;
  /** What plays around the ball of the blessing. */
  EFFBuff: Art<'dragon/ui/{}', string>;
  /** The rows of its chapters. */
  itemRender:
    | 'FateDuelEnterItem' | 'FateDuelChaItem10' | 'FateDuelChaItem11' | 'FateDuelChaItem12' | 'FateDuelChaItem13'
    | 'FateDuelEnterItem1' | 'FateDuelEnterItem12';
  itemRenderGap: Int;
}

export type Table = ById<ById<HeroFatefulDuelCfg>>;
