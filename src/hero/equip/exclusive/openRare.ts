/** From this star rank on a hero can activate his exclusive item. */
export const OPEN_RARE = 6;
