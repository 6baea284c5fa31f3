import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Pen, range } from '../../Pen';
import type { Effect, Piece } from '../ways';

/** Dark smoke with sparks that rises behind the window of a stage. */
const lair = (pen: Pen): Piece[] => [
  ...range(7).map((i): Piece => {
    const x = -270 + i * 90, at = (i * 0.23) % 0.5, art = pen.halo(0, 0, 96, i % 2 ? '#5a2a78' : '#2a1d4a', 0.5);
    return { art, way: [[0, { x, y: -330, alpha: 0, size: 0.7 }, SMOOTH], [at + 0.2, { alpha: 0.8, size: 1 }, SMOOTH], [at + 0.5, { x: x + 30, y: -500, alpha: 0, size: 1.3 }]] };
  }),
  ...range(10).map((i): Piece => {
    const x = -280 + i * 62, at = (i * 0.17) % 0.5, art = pen.halo(0, 0, 9, '#ff8a4a', 1);
    return { art, way: [[0, { x, y: -380, alpha: 0 }, LINE], [at + 0.03, { alpha: 1 }, LINE], [at + 0.4, { x: x + 24, y: -600, alpha: 0 }]] };
  }),
];

const effects: Readonly<Record<string, Effect>> = { anheishouling: { frames: 240, size: [720, 1240], colour: '#8a4ad8', draw: lair } };

/** What plays in the windows of the legion's event. */
export default effects;
