/** The effect types that the container itself asks for. */
export const Fx = {
  SNEER: 5,
  SUPER: 28,
  /** Stores the damage of skills. */
  SKILL_HURT: 33,
  SHARE_HURT: 35,
  GUARD: 42,
  BACK_BITE: 47,
  AVOID_SUB_RAGE: 53,
  /** Turns one control buff into healing. */
  AVOID_CTRL_ONCE: 55,
  AVOID_ACTION: 56,
  AVOID_KIND: 57,
  HEAL_REVERT: 60,
  AVOID_ADD_RAGE: 63,
  HURT_TO_HEAL: 64,
} as const;
