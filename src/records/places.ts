/** The place of the assist in a line-up, behind the five who fight. */
export const ASSIST = 6;
