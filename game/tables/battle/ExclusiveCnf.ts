import type { Int } from '../kinds';

/** From which break level and rarity exclusive items change each kind of skill. */
export interface ExclusiveCnf {
  /** The number of its rules. */
  Help: Int;
  AckSkillId: Int;
  AckSkillIdRare: Int;
  SkillList: Int;
  SkillListRare: Int;
  RageSkillList: Int;
  RageSkillListRare: Int;
  SkillPassive: Int;
  SkillPassiveRare: Int;
  RagePassive: Int;
  RagePassiveRare: Int;
  Passive1: Int;
  Passive1Rare: Int;
  Passive2: Int;
  Passive2Rare: Int;
  PassiveEx: Int;
  PassiveExRare: Int;
  PassiveNew: Int;
  PassiveNewRare: Int;
}

export type Table = ExclusiveCnf;
