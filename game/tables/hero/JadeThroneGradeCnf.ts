import type { Id, Int } from '../kinds';

/** What the hall's next level costs, by the level that it reaches. */
export interface JadeThroneGradeCnf {
  Cash: Int;
  HeroExp: Int;
  ItemNo?: Id<'ItemData'>;
  ItemAmount?: Int;
}
