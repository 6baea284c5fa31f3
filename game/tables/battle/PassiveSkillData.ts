import type { Id, Int } from '../kinds';

/** The passive skills of fighters. */
export interface PassiveSkillData {
  /** Who gets it: [type, arguments…]. */
  Target: Int[];
  Buff?: Id<'BuffData'>[];
  Fx?: Id<'PassiveFxData'>[];
  /** 1: given again to whom comes back to life. */
  Relive?: Int;
}
