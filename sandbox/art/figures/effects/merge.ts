/*
 * Turns a name into the matching celebration effect, or null for a name it does not know. The part
 * of the name after the prefix selects the frame size and what is drawn.
 */
import { SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { GOLD } from '../../colours';
import { type Effect, stream } from '../ways';

const TONES = ['#ff8a6a', '#ffd870', '#8ad0ff', '#ffb0d8'] as const;

/** What moves while servers celebrate: paper flies, sparks rise, and a day that can be claimed glows. */
export default function mergeEffect(name: string): Effect | null {
  // A failed match becomes an empty list, so what is undefined and the next line returns null.
  const [, what] = /^hfhd_(qingdianhaoli_1|qingdianhaoli_2|qingdianhaoli_keqingqu|hefumubiao_dengji|hefumubiao_kelingqu)$/.exec(name) ?? [];
  if (!what) return null;
  // The glow covers the two names ending in keqingqu and kelingqu.
  const isGlow = /qingqu|lingqu/.test(what), isLow = what === 'hefumubiao_dengji';
  return {
    frames: 120, colour: GOLD, size: isGlow ? [150, 150] : isLow ? [560, 150] : [600, 320],
    draw(pen, colour) {
      if (isGlow) {
        return [{ art: pen.halo(0, 0, 72, colour, 0.9), glow: true, way: [[0, { alpha: 0.35 }, SMOOTH], [0.5, { alpha: 1 }, SMOOTH], [1, { alpha: 0.35 }]] }];
      }
      // Paper falls from -150 to 60; the sparks below rise instead, over a shorter way when the
      // frame is low.
      if (what === 'qingdianhaoli_1') return stream(12, (i) => pen.flat('M-6 -4L6 -6L7 5L-5 6Z', TONES[i % TONES.length]!, 0.9), -150, 60, 520);
      return stream(isLow ? 8 : 10, (i) => pen.spark(0, 0, 7 + (i % 3) * 4, '#fff2c0'), isLow ? 60 : 150, isLow ? -60 : -150, 480);
    },
  };
}
