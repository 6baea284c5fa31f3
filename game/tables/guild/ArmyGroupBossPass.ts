import type { ById, Int } from '../kinds';

/** A stage of the legion's event. */
export interface ArmyGroupBossPass {
  Name: string;
  /** 1 common, 2 small, 3 elite. */
  PassType: Int;
  /** It is as hard as that level of the campaign, when the event is easiest. */
  Level: Int;
}

/** By map and stage. */
export type Table = ById<ById<ArmyGroupBossPass>>;
