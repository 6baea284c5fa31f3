/*
 * Builds a wall of 27 cloud puffs, each on its own bone, that either sways or draws off to the
 * sides. The resting place and size of a puff are diced once and kept, and the poses are worked
 * out as changes from them. The times passed in decide which actions exist; with none, the figure
 * gets no action.
 */
import { EASE_IN, LINE, SMOOTH } from '../../../src/engine/anim/SkeletonData';
import { mix } from '../colours';
import { range } from '../Pen';
import { AIRS } from '../scenes/airs';
import { cloud } from '../scenes/pieces';
import { type Beat, Figure, type Pose, type Times } from './Figure';

const ROWS = 9;
const air = AIRS.evening;

/** Clouds that cover the screen, and part. */
export function curtain(name: string, times: Times = {}): Figure {
  const figure = new Figure(name, [720, 1560]);
  const { pen, dice } = figure;
  const arts = range(3).map((i) => {
    const body = cloud(pen, mix(air.cloud, ['#ffffff', air.haze, '#ffe6d0'][i]!, 0.3), 0, 0, 360);
    return pen.at(0, -26, pen.flat('M-150 0H150V60H-150Z', mix(air.cloud, '#ffffff', 0.2), 0)) + body;
  });
  const puffs = range(ROWS * 3).map((i) => {
    const [row, column] = [Math.floor(i / 3), i % 3];
    const [x, y] = [(column - 1) * 300 + (row % 2 ? 90 : -60) + dice.between(-30, 30), (row - ROWS / 2 + 0.9) * 176 + dice.between(-20, 20)];
    const bone = `puff${i}`;
    figure.bone(bone, 'root', 0, 0);
    figure.slot(bone, bone, arts[(i * 7) % 3]!);
    return { bone, x, y, size: dice.between(1.5, 1.9) };
  });
  const pose = (change: (puff: (typeof puffs)[number], i: number) => { x?: number; y?: number; size?: number; alpha?: number }): Pose =>
    Object.fromEntries(puffs.map((puff, i) => {
      const { x = 0, y = 0, size = 1, alpha = 1 } = change(puff, i);
      return [puff.bone, { x: puff.x + x, y: puff.y + y, scaleX: puff.size * size, scaleY: puff.size * size * 1.25, alpha }];
    }));
  const still = pose(() => ({}));
  // A puff leaves by the side it rests on: one at x -360 ends at -980, and one at exactly 0 goes
  // right.
  const away = pose(({ x, y }) => ({ x: Math.sign(x || 1) * 620, y: y * 0.12, size: 1.2, alpha: 0 }));
  for (const [action, time] of Object.entries(times)) {
    const d = time.duration;
    // The first and last beats share one pose, so a repeated sway joins without a jump.
    const sway: Beat[] = [[0, still, SMOOTH], [d / 2, pose((_, i) => ({ x: i % 2 ? 22 : -22, size: 1.03 })), SMOOTH], [d, still]];
    const part: Beat[] = [[0, still, EASE_IN], [d, away, LINE]];
    figure.act(action, time, action === 'effect3' ? part : sway);
  }
  return figure;
}
