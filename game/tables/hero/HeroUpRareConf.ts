import type { Int } from '../kinds';

/** What else a star rank wants before the next one: by the rank that a hero has. */
export interface HeroUpRareConf {
  /** So many heroes or cards of at least that rank and level. */
  Hero?: { rare?: Int; grade?: Int; amount: Int };
  /** The level of the player, or the average one of the world. */
  Role?: Int;
  World?: Int;
}
