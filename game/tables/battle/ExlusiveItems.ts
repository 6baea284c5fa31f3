import type { Id, Int } from '../kinds';

/** The exclusive item of a hero. */
export interface ExlusiveItems {
  ItemNo: Int;
  /** How it is strengthened. */
  ForgeId: Id<'ExlusiveForge'>;
}
