import type { Art, ById, ByName, Id, Int } from '../kinds';

/** Holy equipment at one rarity. */
export interface PyxRemouldData {
  /** What remoulding to that rarity costs. */
  NeedItem?: { ItemNo: Id<'ItemData'>; Cnt: Int };
  /** The skill that it has then. */
  OpSkillTips: Art<'icon/skill/holySkill/{}.png', Id<'HeroSkillDes'>>;
  /** How it moves, in the temple and on its icon. */
  ItemDB: Art<'dragon/ui/{}', string>;
  ItemEff: Art<'dragon/ui/{}', string>;
  /** What that rarity adds. */
  Attrs: ByName<number>;
}

/** By item, then by rarity. */
export type Table = ById<ById<PyxRemouldData>>;
