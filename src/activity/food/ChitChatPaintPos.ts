/** Where the two who chat stand, from the left. */
export const ChitChatPaintPos: Readonly<Record<number, number>> = { 1: -120, 2: 200 };
