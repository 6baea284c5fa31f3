/** The fir's picture, and the garlands on it from above: how high each hangs, how wide it is, and its lamps. */
export const FIR = { width: 560, height: 700 } as const;
export const GARLANDS = [
  { y: 166, half: 34, lamps: 2 }, { y: 234, half: 72, lamps: 3 }, { y: 322, half: 112, lamps: 5 },
  { y: 408, half: 148, lamps: 6 }, { y: 494, half: 186, lamps: 6 }, { y: 580, half: 222, lamps: 8 },
] as const;
/** It hangs lower in its middle. */
const SAG = 28;

/** Where a garland is at a part of its way, from 0 to 1. */
export const onGarland = ({ y, half }: { y: number; half: number }, part: number): { x: number; y: number } =>
  ({ x: FIR.width / 2 + (2 * part - 1) * half, y: y + SAG * (1 - (2 * part - 1) ** 2) });

/** The places of all lamps, from below up. */
export const LAMPS: readonly { x: number; y: number }[] = GARLANDS.toReversed().flatMap((garland) =>
  Array.from({ length: garland.lamps }, (_, i) => onGarland(garland, (i + 0.5) / garland.lamps)));
