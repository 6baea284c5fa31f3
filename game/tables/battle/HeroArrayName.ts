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
  /** 1: in the relic tower, where exclusive weapons are lent. */
  InRelic?: Int;
  /** The fight type whose spirits come along when the line-up is set with one key. */
  PetSetBattleId?: Int;
  /** So many heroes fight at most, where that is not as many as elsewhere. */
  Most?: Int;
  /** 1: in the sky crack, where exclusive items have levels of their own. */
  InCrack?: Int;
}
