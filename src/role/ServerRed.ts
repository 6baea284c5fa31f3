/** Red points of the server that several screens show, by their numbers. */
export const ServerRed = {
  /** A skin has come into the book. */
  FASHION_BOOK: 18002,
} as const;
