/** The place of the assist in a line-up, behind the five who fight. */
export const ASSIST = 6;
/** The `assistType` of a hero who is shown as an assist. */
export const SHOWN_ASSIST = 2;
