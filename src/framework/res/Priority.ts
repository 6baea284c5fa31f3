/** What loads first where several things are wanted at once. */
export const Priority = {
  PICTURE: 0,
  FIGURE: -1,
  SOUND: -2,
  /** Nobody waits for it yet. */
  LATER: -3,
} as const;
