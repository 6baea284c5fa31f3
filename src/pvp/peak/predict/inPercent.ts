/** Who expects it at all is seen: what is left over counts as one more. */
export const inPercent = (rate: number): string => `${Math.ceil(rate)}%`;
