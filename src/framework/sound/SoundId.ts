/** The sounds that many screens play. */
export const SoundId = { TAP: 100, BACK: 102, RISE: 104 } as const;
