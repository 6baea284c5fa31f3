import type { ClipData } from '../../src/engine/anim/Clip';
import { OPENING } from './pictures/luckyBags';
import { SPRING } from './pictures/riskIsland';

/** Pictures have so many dots for each unit. */
const DENSITY = 2;
/** So far below its place a clip has its feet. */
const FEET = 52;

interface Strip {
  readonly width: number;
  readonly height: number;
  readonly frames: number;
  /** Where its upper edge lies, and how many frames it shows in a second. */
  readonly top: number;
  readonly rate: number;
}

const spring: Strip = { ...SPRING, top: FEET - SPRING.foot, rate: 12 };
const strips: Readonly<Record<string, Strip>> = { fudai: { ...OPENING, top: -OPENING.height / 2, rate: 18 } };

/** How the frames of a painted sheet follow each other: they lie side by side. */
export function clipOf(name: string): ClipData {
  const { width, height, frames, top, rate } = strips[name] ?? spring, all = Array.from({ length: frames }, (_, i) => i);
  const place = (i: number) => [DENSITY * width * i, 0, DENSITY * width, DENSITY * height] as const;
  return {
    rate, width, height, density: DENSITY, pictures: Object.fromEntries(all.map((i) => [`${i}`, place(i)])),
    frames: all.map((i) => [`${i}`, -width / 2, top]), labels: { loading: 1 },
  };
}
