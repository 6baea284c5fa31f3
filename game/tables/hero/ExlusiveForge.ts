import type { ById, Int } from '../kinds';

/** What a level of an exclusive item costs: way of forging, level. */
export interface ExlusiveForge {
  NeedCnt: Int;
}

export type Table = ById<ById<ExlusiveForge>>;
