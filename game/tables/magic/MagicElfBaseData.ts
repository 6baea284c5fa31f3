import type { ById, Int } from '../kinds';

/** The relic force: the spirit of the magic wares. */
export interface MagicElfBaseData {
  SuitEffectName1: string;
  SuitEffectName2: string;
  /** The money that skills are learned for: a row of `ItemVirtualData` in small letters. */
  BlessItem: string;
  /** Steps that wake it, and the relic coins for each. */
  UnlockProgress: Int;
  UnlockCost: Int;
  MaxGrade: Int;
  /** Relic coins for its second level, and how many more each further one costs. */
  GradeCost: Int;
  GradeCostMore: Int;
  Slots: ById<ElfSlot>;
}

/** A place for a strange fire. */
export interface ElfSlot {
  SubKind: Int;
  /** The suit that it belongs to. */
  Belong: Int;
  /** The player's level and the day of the server that open it. */
  Grade: Int;
  Day: Int;
}

export type Table = MagicElfBaseData;
