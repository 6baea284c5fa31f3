/** What a passive effect left on its owner for a later hit, heal or buff. The effects decide which fields they use. */
export interface PassiveVar {
  v0?: number;
  v1?: number[];
  /** By object id. */
  v2?: Map<string, number>;
  v3?: Map<string, readonly [share: number, cap: number]>;
  v4?: Map<string, (readonly number[])[]>;
}

/** Each variable has the number of the effect that leaves it. */
export const Var = {
  /** Percent of damage, for each target. */
  HURT: 1,
  /** Who feels the next hit on him too. */
  LINKS: 2,
  /** Percent more of the next damage at an interval. */
  INTERVAL_HURT: 11,
  /** Amounts of damage on top. */
  EXTRAS: 14,
  /** Buffs that come with the next one. */
  SUBJOINED: 15,
  SUCK: 17,
  HURT_BY_STACKS: 19,
  SPLASH: 23,
  /** Crit chance against those with a buff. */
  CRIT_OF_BUFFED: 31,
  /** Defence ignored. */
  PIERCE: 33,
  CAST_HURT: 42,
  /** The amounts of damage that were answered with a buff. */
  ANSWERED: 43,
  HEAL: 46,
  RAGE_CRIT_HURT: 48,
  CRIT: 58,
  CRIT_HURT: 59,
  HURT_BY_COUNT: 66,
  /** The kinds that the next buff must not be of. */
  REFUSED_KINDS: 68,
  /** A share of their hit points on top. */
  HP_HURT: 71,
  /** The skill that is cast again. */
  AGAIN: 76,
  LEAST_CRIT: 77,
} as const;

/** The variable where nothing was left. */
export const noVar: Readonly<PassiveVar> = Object.freeze({});
