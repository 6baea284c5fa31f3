/** As a sine that slows down at its end, from + and × alone: these are the same on every machine. */
export function sineOut(t: number): number {
  const x = t * 1.5707963267948966, x2 = x * x;
  return t >= 1 ? 1 : x * (1 - (x2 / 6) * (1 - (x2 / 20) * (1 - (x2 / 42) * (1 - x2 / 72))));
}
