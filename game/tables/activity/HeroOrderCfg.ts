import type { Art, ById } from '../kinds';

/** How the order of a theme event looks: like its hero. */
export interface HeroOrderCfg {
  /** The picture of its page, and the one beside its grade. */
  ActBg: Art<'{}', string>;
  ActIcon: Art<'{}', string>;
  /** The letters of its grade. */
  BitmapLabel: Art<'{}', string>;
  /** What is behind the titles of the free and of the bought column. */
  ImgName: Art<'{}', string>;
  ImgHighName: Art<'{}', string>;
  /** What marks a grade that is reached. */
  ActListIcon: Art<'{}', string>;
}

/** By type and sub-type of the activity; others look like 1 and 1. */
export type Table = ById<ById<HeroOrderCfg>>;
