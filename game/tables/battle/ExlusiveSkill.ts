import type { ById, Id, Int } from '../kinds';

/** What an exclusive item makes of the skills: item, the grade from which it counts. */
export interface ExlusiveSkill {
  /** Break levels from which each kind counts; 0 as in `ExclusiveCnf`. */
  BreakLv?: Int[];
  AckSkillId?: Id<'HeroSkillData'>[];
  SkillList?: Id<'HeroSkillData'>[];
  RageSkillList?: Id<'HeroSkillData'>[];
  SkillPassive?: Id<'PassiveSkillData'>[];
  RagePassive?: Id<'PassiveSkillData'>[];
  Passive1?: Id<'PassiveSkillData'>[];
  Passive2?: Id<'PassiveSkillData'>[];
  PassiveEx?: Id<'PassiveSkillData'>[];
  PassiveNew?: Id<'PassiveSkillData'>[];
}

export type Table = ById<ById<ExlusiveSkill>>;
