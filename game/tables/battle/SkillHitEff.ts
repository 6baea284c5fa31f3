import type { Int } from '../kinds';

/**
 * What happens at each hit point of a skill: lists of [event, values…]. Events: 1 interrupt, 2 damage (percent),
 * 3 knock up, 4 knock back, 5 shake (kind), 6 targets of a skill (id), 7 targets ([type, arguments…]).
 */
export interface SkillHitEff {
  HitEff1?: Int[][];
  HitEff2?: Int[][];
  HitEff3?: Int[][];
  HitEff4?: Int[][];
  HitEff5?: Int[][];
  HitEff6?: Int[][];
  HitEff7?: Int[][];
  HitEff8?: Int[][];
  HitEff9?: Int[][];
  HitEff10?: Int[][];
  HitEff11?: Int[][];
  HitEff12?: Int[][];
  HitEff13?: Int[][];
  HitEff14?: Int[][];
  HitEff15?: Int[][];
  HitEff16?: Int[][];
  HitEff17?: Int[][];
  HitEff18?: Int[][];
  HitEff19?: Int[][];
  HitEff20?: Int[][];
  /** Of those without a body: when the hit points come, in milliseconds. */
  GodTime?: Int[];
  LoopTime?: Int;
}
