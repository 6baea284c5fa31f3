/** Star ranks from a god to an immortal. */
export const GOD = 19;
export const HALF_IMMORTAL = 20;
export const IMMORTAL = 21;

/** The pages of runes that a hero has, and the slots of each. */
export const PAGES = 4;
export const SLOTS = 7;

/** So many he has to do before the last step. */
export const TASKS = 4;
