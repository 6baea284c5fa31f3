import type { Id, Int } from '../kinds';

/** The gods who come in turn. */
export interface GodsBoss {
  Monster: Id<'MonsterData'>;
  Grade: Int;
  /** How large its figure stands there, and how far from the middle. */
  MainScale: number;
  MainPosSkew: Int;
}
