import type { Id, Int } from '../kinds';

/** The box that holds the magic wares. */
export interface MagicBoxDefault {
  /** The rage with which wares start; more for the stronger side: [from percent, to percent, rage]. */
  StartRage: Int;
  AddRage1: [Int, Int, Int];
  AddRage2: [Int, Int, Int];
  AddRage3: [Int, Int, Int];
  /** Rage that a side gains in a second, and for each kill of its ware. */
  RageTime: Int;
  KillRage: Int;
  /** Each medicine adds this to the box and to every hero. */
  MedicineItemNo: Id<'ItemData'>;
  MagicBoxAttrNo: Id<'MagicBaseAttr'>;
  HeroAttrNo: Id<'MagicBaseAttr'>;
  /** In percent: heroes get this share of what the box has. */
  MagicPercentValue: Int;
  /** What so many wares in the box add, and what the leading one can do for it. */
  HaloAttrs: { Num: Int; AttrNos: Id<'MagicBaseAttr'>[]; SkillNos: Id<'PassiveSkillData'>[] }[];
  /** What levels cost, besides money. */
  GradeItemNo: Id<'ItemData'>;
}

export type Table = MagicBoxDefault;
