/*
 * Finds the row of the title list whose DBName is the given name, draws that title's plaque at
 * once and returns an effect that sends three sparks across it. Embedding the plaque and drawing
 * the sparks wait until draw is given a pen.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD } from '../../colours';
import { rowsOf } from '../../rows';
import { embed } from '../../raster';
import { plaque } from '../../signs';
import type { Effect, Piece } from '../ways';

/** The title that moves under that name: sparks run over its plaque. Null for any other name. */
export default function titleEffect(name: string): Effect | null {
  const row = Object.values(rowsOf('NameTitleListCnf')).find(({ DBName }) => DBName === name);
  if (!row) return null;
  const { svg, width, height } = plaque({ name, hints: {}, caught: [] }, String(row.Name)), half = width / 2;
  return {
    frames: 150, colour: GOLD,
    draw(pen) {
      // A spark is gone 0.3 after it begins, so the last one, begun at 0.62, ends at 0.92, inside
      // the 0 to 1 that the plaque's own way spans.
      const spark = (begin: number, from: number, to: number, y: number): Piece => ({
        art: pen.spark(0, 0, 13, '#fff6d0'),
        way: [[begin, { alpha: 0, x: from, y, size: 0.4 }, SMOOTH], [begin + 0.12, { alpha: 1, size: 1 }, LINE], [begin + 0.3, { alpha: 0, x: to, size: 0.5 }]],
      });
      return [
        { art: embed(svg, [-half, -height / 2, width, height], 2, true), way: [[0, { alpha: 1 }, LINE], [1, { alpha: 1 }]] },
        spark(0, -half + 40, half - 60, -17), spark(0.35, half - 40, -half + 60, 18), spark(0.62, -half + 26, -half + 26, -4),
      ];
    },
  };
}
