import type { Art, ById } from '../kinds';

/** How the order of a theme event looks. */
export interface HeroOrderCfg {
  /** The picture of its page, and the one beside its grade. */
  ActBg: Art<'{}', string>;
  ActIcon: Art<'{}', string>;
  /** The letters of its grade. */
  BitmapLabel: Art<'{}', string>;
}

/** By type and sub-type of the activity; others look like 1 and 1. */
export type Table = ById<ById<HeroOrderCfg>>;
