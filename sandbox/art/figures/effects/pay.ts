/*
 * Chooses the light for places where something can be bought, going by the name. A button gets
 * five glints, one exact name gets a pulsing halo with glints at its corners, and the others get
 * falling petals or rising sparks. Unknown names give null.
 */
import { LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD } from '../../colours';
import { range } from '../../Pen';
import { type Effect, type Piece, stream } from '../ways';

/** What moves where something can be bought: light over a button or a reward, and petals around a hero. */
export default function payEffect(name: string): Effect | null {
  const [, what] = /^(?:shouchonglibao|liujiexianzhen)(2|_anniu)?$/.exec(name) ?? [];
  // This test looks at the beginning alone, so a name with some other ending passes with what
  // undefined and gets the rising sparks.
  if (!/^(?:shouchonglibao|liujiexianzhen)/.test(name)) return null;
  return {
    frames: 120, colour: GOLD, size: what === '_anniu' ? [320, 100] : [720, 1000],
    draw(pen) {
      // A glint lasts 0.3, so begin must not exceed 0.7; the latest one used is 4 * 0.14 = 0.56.
      const glint = (x: number, y: number, begin: number, size: number): Piece => ({
        art: pen.spark(0, 0, size, '#fff6d0'),
        way: [[begin, { alpha: 0, x, y, size: 0.3 }, SMOOTH], [begin + 0.14, { alpha: 1, size: 1 }, LINE], [begin + 0.3, { alpha: 0, size: 0.4 }]],
      });
      if (what === '_anniu') return [[-134, -26], [120, 24], [-60, 30], [138, -24], [20, -32]].map(([x, y], i) => glint(x!, y!, i * 0.14, 17));
      if (name === 'liujiexianzhen') {
        // Just the alpha moves here, from one value to the other and back.
        const turning = (radius: number, from: number, to: number): Piece => ({
          art: pen.halo(0, 0, radius, '#ffd870', 0.7), way: [[0, { alpha: from }, SMOOTH], [0.5, { alpha: to }, SMOOTH], [1, { alpha: from }]],
        });
        return [turning(74, 0.35, 0.8), ...range(4).map((i) => glint(i % 2 ? 40 : -40, i < 2 ? -38 : 38, i * 0.18, 15))];
      }
      const petal = (i: number) => pen.flat('M0 -11Q9 -2 0 11Q-9 -2 0 -11Z', ['#ffd0e0', '#ffe6f0', '#ffb8d0'][i % 3]!, 0.9);
      // The button has returned above, so what can be just 2 here, which brings the petals.
      return what ? stream(10, petal, -520, 260, 640) : stream(8, (i) => pen.spark(0, 0, 9 + (i % 3) * 4, '#fff2c0'), 260, -420, 600);
    },
  };
}
