/** Less than this is no part of a number, but what is left over from reckoning with fractions. */
const NOISE = 1e-6;

/** Rounds up: 950.0000000000001 is 950. */
export const roundUp = (value: number): number => Math.ceil(value - NOISE);
