/** The value, or the end of the range that it is beyond. */
export const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(max, value));
