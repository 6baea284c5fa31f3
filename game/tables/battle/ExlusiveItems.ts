import type { Id, Int } from '../kinds';

/** The exclusive item of a hero. */
export interface ExlusiveItems {
  ItemNo: Id<'ItemData'>;
  /** How it is strengthened. */
  ForgeId: Id<'ExlusiveForge'>;
  /** What activates it, and the skill that it brings then. */
  NeedItemNo: Id<'ItemData'>;
  NeedItemCnt: Int;
  /** What activates it for the sky crack alone. */
  SkyCost: Int;
  ActiveSkillDes: string;
}
