/** What the sounds ask of the game above them. */
export const soundHooks = {
  /** An opening remark has ended, heard or not. */
  remarkEnded: (): void => {},
  /** The music of the chapter that the player has reached in the campaign; that of the city until it is known. */
  chapterMusic: (): number | undefined => 2,
};
