import type { ById, Int } from '../kinds';

/** Where somebody stands. */
interface Stand {
  /** A hero or a monster. */
  No: Int;
  Pos: Int;
}

/** The battle in which a hero shows what he can do: those beside him with himself, and the others. */
export interface BattleData {
  Own: Stand[];
  Foes: Stand[];
}

export type Table = ById<BattleData>;
