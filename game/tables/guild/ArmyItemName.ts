import type { ById } from '../kinds';

/** The suits of star stones. */
export interface ArmyItemName {
  Name: string;
}

export type Table = ById<ArmyItemName>;
