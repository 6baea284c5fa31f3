const LEAST = 1.1;
const MOST = 5;

/** What a coin on a side brings if it wins: the fewer are for it, the more. */
export function betRate(own: number, other: number): number {
  const rate = own ? (own + other) / own : MOST;
  return Number(Math.min(MOST, Math.max(LEAST, rate)).toFixed(2));
}
