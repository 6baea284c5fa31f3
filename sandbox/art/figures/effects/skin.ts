/*
 * A short burst of light, ring and sparks over a hero.
 */
import { GOLD } from '../../colours';
import { type Effect, flash, ring, spray, stream } from '../ways';

export default {
  /** Falls off a hero in a skin when he is touched. */
  skin_light: {
    frames: 60,
    colour: GOLD,
    // Every piece gets the same `only` mark in one pass at the end, so pieces added to this list
    // are marked too.
    draw: (pen, colour) => [
      flash(pen.halo(0, 0, 74, colour, 0.7), 0.4, 1.2, 0, 0.7),
      flash(ring(pen, 58, colour, 0.4), 0.3, 1.3, 0.1, 0.8),
      ...spray(9, (i) => pen.spark(0, 0, 7 + (i % 3) * 2), 74, 0.1, 0.9, -12),
      ...stream(7, () => pen.spark(0, 0, 6), 56, -64, 90),
    ].map((piece) => ({ ...piece, only: 'show' })),
  },
} satisfies Readonly<Record<string, Effect>>;
