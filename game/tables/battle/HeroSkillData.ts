import type { Id, Int, Key } from '../kinds';

/** The skills of heroes, monsters, spirits and magic wares. Lists of targets are [type, arguments…]. */
export interface HeroSkillData {
  ShowConf: Key<'SkillShow'>;
  /** 1 physical, 2 magic, 0 none. */
  DamageType: Int;
  /** Rage that the skill costs, and that each target gains over a whole cast. */
  NeedRage?: Int;
  RageBehit?: Int;
  /** Milliseconds until the next skill. */
  AttBlank?: Int;
  /** How far away it can be cast, in pixels; -1 from anywhere. */
  ReleaseScope: Int;
  /** 0: it can be interrupted. */
  IsBreak?: Int;
  /** 1: while it runs nobody else casts a rage skill. */
  IsOnlyRage?: Int;
  IsHeal?: Int;
  /** What passives call the kind of this attack. */
  AckType?: Int;
  /** "type,value,…|type,value,…" */
  SelfFx?: string;
  Fx?: string;
  /** "type,value,…" */
  SpecialFx?: string;
  SpecialFx1?: string;
  /** Whom it hits, whom its `Fx` reach, whom the caster walks to. */
  SkillTarget: Int[];
  FxTarget?: Int[];
  AiTarget: Int[];
  /** The area of targets 5 and 43: 2 a circle, 3 a rectangle ahead, 4 a band, 5 a circle ahead; 1 none. */
  ModType?: Int;
  ModScope?: Int[];
  /** The same area as the formation screens show it. */
  ModScopeArray?: Int[];
  Buff1?: Id<'BuffData'>;
  Buff2?: Id<'BuffData'>;
  Buff3?: Id<'BuffData'>;
  /** In percent. */
  BuffChance1?: Int;
  BuffChance2?: Int;
  BuffChance3?: Int;
  BuffTarget1?: Int[];
  BuffTarget2?: Int[];
  BuffTarget3?: Int[];
  /** 2: at the last hit instead of the first. */
  BuffTime1?: Int;
  BuffTime2?: Int;
  BuffTime3?: Int;
}
