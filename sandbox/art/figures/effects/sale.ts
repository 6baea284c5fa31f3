/*
 * Reads the kind of effect, the hero and the skin out of a name and returns a matching effect, or
 * null when the name does not fit the pattern. The light is drawn from halos alone; the other
 * kinds set a text as a picture and let two sparks glitter on it.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD } from '../../colours';
import { embed } from '../../raster';
import { rowsOf } from '../../rows';
import { words } from '../../signs';
import type { Effect, Piece } from '../ways';

const NAMED = /^fashion_act(title|limit|pushlight|pushtitle)_(\d+)_(\d+)$/;

/** What moves where a skin is for sale: its name, the word that it is there only for a while, or the light behind it. */
export default function saleEffect(name: string): Effect | null {
  const [, what, hero = '', skin = ''] = NAMED.exec(name) ?? [];
  if (!what) return null;
  // A hero or skin without a row gives an empty text instead of an error.
  const text = what === 'limit' ? '限时' : String(rowsOf('FashionData')[hero]?.[skin]?.FashionName ?? '');
  return {
    frames: 120, colour: GOLD,
    draw(pen) {
      if (what === 'pushlight') {
        const shine = (radius: number, from: number, to: number): Piece => ({
          art: pen.halo(0, 0, radius, '#ffe9a8', 0.7), way: [[0, { alpha: from }, SMOOTH], [0.5, { alpha: to }, SMOOTH], [1, { alpha: from }]],
        });
        // The two lights pulse against each other: the small one is weakest when the large one is
        // strongest.
        return [shine(260, 0.5, 0.9), shine(150, 0.9, 0.5)];
      }
      const { svg, width, height } = words({ name, hints: {}, caught: [] }, text, what === 'limit' ? 38 : 84);
      // Places are shares of the measured text, so the sparks follow its length.
      const spark = (begin: number, x: number, y: number): Piece => ({
        art: pen.spark(0, 0, 20, '#fff6d0'),
        way: [[begin, { alpha: 0, x, y, size: 0.4 }, SMOOTH], [begin + 0.1, { alpha: 1, size: 1 }, LINE], [begin + 0.25, { alpha: 0, size: 0.5 }]],
      });
      return [
        { art: embed(svg, [-width / 2, -height / 2, width, height], 2, true), way: [[0, { alpha: 1 }, LINE], [1, { alpha: 1 }]] },
        spark(0.1, -width * 0.3, -height * 0.3), spark(0.5, width * 0.38, -height * 0.1),
      ];
    },
  };
}
