/** Sixty steps add up to a hair less than a second. */
const HAIR = 1e-6;

/** Whether a clock that steps have advanced has reached a time. */
export const isOver = (clock: number, time: number) => clock + HAIR >= time;
