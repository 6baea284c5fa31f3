/** The sheet of paper that most pages stand on, between the strips of the gallery. */
export const sheet = { is: 'Paper', left: 16, right: 16, top: 100, bottom: 152 } as const;
/** Room on it below the tabs. */
export const room = { left: 26, right: 26, top: 76, bottom: 18 } as const;
