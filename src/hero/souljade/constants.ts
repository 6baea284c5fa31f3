/** The sub-kinds of jades, in the order of their places. */
export const SOULJADE_NAME_INDEX: readonly number[] = [701, 702, 703, 704];
/** Under this key it is kept whether the list of a place leaves out what the hero wears. */
export const SOULJADE_HIDE_KEY = 'SOULJADE_HIDE_KEY';
