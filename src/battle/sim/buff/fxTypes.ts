/** The effect types that rules ask for: is there such a buff, or what do all of them add up to? */
export const Fx = {
  ATTACK: 1,
  SNEER: 5,
  DEFENCE: 11,
  HEAL: 13,
  DISORDER: 14,
  NO_RAGE: 15,
  SUCK: 16,
  SILENCE: 20,
  RAGE_GAIN: 21,
  HIT: 23,
  CRIT: 24,
  /** Defence ignored. */
  PIERCE: 25,
  SLEEP: 26,
  HURT_TAKEN: 27,
  SUPER: 28,
  /** Skills pass him over while others are there. */
  SPARED: 29,
  /** Stores the damage of skills. */
  SKILL_HURT: 33,
  DODGE: 34,
  SHARE_HURT: 35,
  HEAL_TAKEN: 37,
  CRIT_HURT: 41,
  GUARD: 42,
  HURT_DEALT: 43,
  CRIT_RESIST: 44,
  /** More damage with each hit. */
  CURSE: 46,
  BACK_BITE: 47,
  /** Nothing hits him. */
  EVADE: 48,
  /** Loses no hit points. */
  UNHURT: 49,
  AVOID_SUB_RAGE: 53,
  /** Turns one control buff into healing. */
  AVOID_CTRL_ONCE: 55,
  AVOID_ACTION: 56,
  AVOID_KIND: 57,
  HEAL_REVERT: 60,
  AVOID_ADD_RAGE: 63,
  HURT_TO_HEAL: 64,
  /** Less of the damage that is passed on to him. */
  LINK_RESIST: 65,
} as const;
