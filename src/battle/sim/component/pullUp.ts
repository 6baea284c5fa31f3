import type { BaseEntity } from '../entity/BaseEntity';
import { FightConst } from '../FightConst';

/** Where somebody is who is pulled into the air: one point a frame, heights rising from the ground. */
type Point = readonly [x: number, height: number];

const still = (frames: number, height: number) => Array.from({ length: frames }, (): Point => [0, height]);
const heights = (...list: number[]) => list.map((height): Point => [0, height]);
const TOP = 255;

const FLYUP_POS_1 = [...still(8, 0), ...heights(21, 47, 73, 99, 125, 151, 177, 203, 229, 255), ...still(16, TOP)];
/** Around the highest point, again and again. */
const FLYUP_POS_2: readonly Point[] = [
  [3, -2], [7, -4], [10, -6], [13, -8], [16, -11], [19, -15], [21, -18], [24, -23], [26, -28], [26, -33], [25, -36],
  [20, -38], [16, -38], [12, -38], [8, -38], [3, -37], [-1, -36], [-6, -35], [-9, -34], [-12, -32], [-15, -31],
  [-18, -30], [-22, -28], [-25, -25], [-29, -23], [-30, -20], [-31, -17], [-29, -11], [-27, -10], [-25, -8], [-18, -5],
  [-14, -4], [-10, -3], [-6, -2], [-3, -1], [0, -1],
];
const FLYUP_POS_3 = [...still(2, TOP), ...heights(211, 167, 123, 79, 35), ...still(8, 0)];

const RISE = FLYUP_POS_1.length;
const FALL = FLYUP_POS_3.length;

/** How long it takes in all: at least to rise and to fall. */
export const pullUpMs = (ms: number): number => Math.max(ms || 0, (RISE + FALL) * FightConst.FRAME_INTERVAL);

/** Puts him where he is after a part of that time, over his place on the ground. */
export function pullUpPlace(entity: BaseEntity, x: number, y: number, passed: number, all: number): void {
  const frame = Math.floor(passed / FightConst.FRAME_INTERVAL);
  const fall = frame - Math.floor(all / FightConst.FRAME_INTERVAL) + FALL;
  const [dx, height] = fall >= 0
    ? FLYUP_POS_3[Math.min(fall, FALL - 1)]!
    : FLYUP_POS_1[frame] ?? hover(frame - RISE);
  entity._x = x + dx;
  entity._y = y - height;
}

function hover(frame: number): Point {
  const [x, height] = FLYUP_POS_2[frame % FLYUP_POS_2.length]!;
  return [x, TOP + height];
}
