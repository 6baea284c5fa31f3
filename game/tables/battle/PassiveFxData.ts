import type { Int } from '../kinds';

/** The effects of passive skills, and when they come. */
export interface PassiveFxData {
  /** The event that can raise it. */
  TriggerType: Int;
  /** Conditions on its owner, all of which must hold: "number,argument,…&number,argument,…". */
  SelfCondition?: string;
  /** What the event must be like; each kind of event reads it in its own way. */
  Condition?: Int[];
  /** In percent; always without. */
  Rate?: Int;
  /** Milliseconds until it can come again. */
  Interval?: Int;
  /** How often it comes in a battle; 0 without limit. */
  MaxNum?: Int;
  /** Of one group only one comes at an event. */
  Group?: Int;
  /** Those of one suit share the window of condition 12. */
  Suit?: Int;
  /** "number,argument,…": `src/battle/sim/passive/PassSkillFuncX.ts` has the functions. */
  Fx: string;
  /** Whom it reaches: [type, arguments…], or [0] for those whom the event is about. Its owner without. */
  Target?: Int[];
  ShowConf?: string;
}
