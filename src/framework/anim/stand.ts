/** The action of figures that only stand there. */
export const STAND = 'loading';
