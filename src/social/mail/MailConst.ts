export const MailType = { TEXT: 1, REWARD: 2 } as const;

/** A letter whose rewards are taken, or that has none, is read; who has only opened it can still take them. */
export const ReadType = { ALR_READ: 1, ALR_READ_NOGET: 2, NO_READ: 3 } as const;
