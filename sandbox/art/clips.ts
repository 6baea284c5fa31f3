import type { ClipData } from '../../src/engine/anim/Clip';
import { SPRING } from './scenes/riskIsland';

/** Pictures have so many dots for each unit. */
const DENSITY = 2;
const RATE = 12;
/** So far below its place a clip has its feet. */
const FEET = 52;

/** How the frames of a painted sheet follow each other: they lie side by side. */
export function clipOf(_name: string): ClipData {
  const { width, height, frames, foot } = SPRING, all = Array.from({ length: frames }, (_, i) => i);
  const place = (i: number) => [DENSITY * width * i, 0, DENSITY * width, DENSITY * height] as const;
  return {
    rate: RATE, width, height, density: DENSITY, pictures: Object.fromEntries(all.map((i) => [`${i}`, place(i)])),
    frames: all.map((i) => [`${i}`, -width / 2, FEET - foot]), labels: { loading: 1 },
  };
}
