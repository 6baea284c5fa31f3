import type { ById, Id } from '../kinds';

/** What a fighter can do: skill group, break level, rarity. */
export interface HeroSkillGroup {
  /** The order in which normal attacks and small skills are cast. */
  ActMode: Id<'HeroSkillData'>[];
  AckSkillId: Id<'HeroSkillData'>[];
  SkillList?: Id<'HeroSkillData'>[];
  RageSkillList?: Id<'HeroSkillData'>[];
  SkillPassive?: Id<'PassiveSkillData'>[];
  RagePassive?: Id<'PassiveSkillData'>[];
  Passive1?: Id<'PassiveSkillData'>[];
  Passive2?: Id<'PassiveSkillData'>[];
  PassiveEx?: Id<'PassiveSkillData'>[];
  AttrSkill?: Id<'AttrSkillData'>[];
}

export type Table = ById<ById<ById<HeroSkillGroup>>>;
