import type { Id, Int } from '../kinds';

/** Heroes that fight with two bodies: the second one. */
export interface HeroTwin {
  /** The events that its passives may raise. */
  Trigger: Int[];
  SkillGroup: Id<'HeroSkillGroup'>;
  /** Stands for the hero where exclusive skills are looked up. */
  ExlusiveNo?: Int;
  Modle: string;
}
