/** What the model of the stellar tower announces besides its records. */
export const StellarTowerEvent = {
  /** The result of a won floor has closed: the tower moves on. */
  CLOSERESULTBLACK: 'CLOSERESULTBLACK',
} as const;
