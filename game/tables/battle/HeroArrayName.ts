import type { Int } from '../kinds';

/** The fight types. */
export interface HeroArrayName {
  Name: string;
  /** 1: the stronger side takes less damage. */
  Suppress?: Int;
  /** 1: no spirits and no magic wares, or no spirits. */
  PetBattle?: Int;
  ShieldPet?: Int;
  /** 1: a sixth hero helps those who fight. */
  Assist?: Int;
  /** 1: may take over the line-up of another one. */
  Sync?: Int;
}
