import type { Id, Int } from '../kinds';

/** A point of a soul map. */
export interface SoulSpulsePointInfo {
  /** From the middle of the map. */
  Pos: [Int, Int];
  /** Big, medium or small. */
  Size: 'b' | 'm' | 's';
  /** The points that follow it. */
  NextInfo: Id<'SoulSpulsePointInfo'>[];
  NeedSoul: Int;
  NeedItems?: { ItemNo: Id<'ItemData'>; ItemCnt: Int };
  /** What it gives to the spirit tree, and to heroes. */
  TreeAttrSkill?: Id<'AttrSkillData'>;
  HeroAttrSkill?: Id<'AttrSkillData'>;
  /** A skill that players read of, and those that all spirits have in battles. */
  SkillsDesc?: Id<'HeroSkillDes'>;
  ElfTreeSkills?: Id<'PassiveSkillData'>[];
}
