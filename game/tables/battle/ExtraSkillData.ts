import type { Id, Int } from '../kinds';

/** What a battle itself gives to fighters at its start. */
export interface ExtraSkillData {
  /** Who gets it: [type, arguments…]. */
  Target: Int[];
  Buff?: Id<'BuffData'>[];
  Fx?: Id<'PassiveFxData'>[];
}
