/** How the drawing of a hero stands: in the hero windows, on a card, in the story; the last two are for skins. */
export const Pose = { AT_HOME: 0, CARD: 1, STORY: 2, SKIN: 3, SKIN_AT_HOME: 4 } as const;
