/** How far a movement is (0 to 1) when that part of its time has passed. */
export type Ease = (t: number) => number;

const back = 1.70158;
const backBoth = back * 1.525;

export const ease = {
  linear: (t: number) => t,
  sineIn: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  sineInOut: (t: number) => (1 - Math.cos(t * Math.PI)) / 2,
  quintIn: (t: number) => t ** 5,
  quintOut: (t: number) => 1 - (1 - t) ** 5,
  quartOut: (t: number) => 1 - (1 - t) ** 4,
  circOut: (t: number) => Math.sqrt(1 - (t - 1) ** 2),
  backOut: (t: number) => 1 + (t - 1) ** 2 * ((back + 1) * (t - 1) + back),
  // Two mirrored halves that meet at 0.5. It dips below 0 first: t = 0.25 gives about -0.1.
  backInOut: (t: number) => {
    const u = t * 2;
    if (u < 1) return (u ** 2 * ((backBoth + 1) * u - backBoth)) / 2;
    return 1 + ((u - 2) ** 2 * ((backBoth + 1) * (u - 2) + backBoth)) / 2;
  },
  // The ends are returned as they are, because the formula gives about 1.0005 at t = 1.
  elasticOut: (t: number) =>
    t === 0 || t === 1 ? t : 1 + 2 ** (-10 * t) * Math.sin(((t - 0.075) * 2 * Math.PI) / 0.3),
} satisfies Record<string, Ease>;

/**
 * `satisfies` keeps the exact keys, so a curve added above becomes a valid name here.
 */
export type EaseName = keyof typeof ease;
