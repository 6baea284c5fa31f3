/** The height of the strip with the pages of a god, above the bar of the hero window. */
export const STRIP = 68;
