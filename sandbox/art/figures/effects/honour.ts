/*
 * Builds the light around collection cards from a colour and the card's measures. One factory
 * makes all seven effects: two lights that circle the card, sparks that rise over its height and,
 * for the five showcase cards, a turning wheel of rays. The helpers inside it share the half width
 * and half height, because everything is placed from the card's middle.
 */
import { LINE } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, lit } from '../../colours';
import { type Pen, range } from '../../Pen';
import { type Effect, type Piece, stream } from '../ways';

const SILVER = '#cfdcf0';

/** Two lights go round a card, and sparks rise from it; in the showcase it stands in rays. */
function shining(colour: Colour, width: number, height: number, isShown = false): Effect {
  const [x, y] = [width / 2, height / 2];
  // With side -1 both coordinates change sign, so the second light runs half a lap ahead of the
  // first. The times keep the speed nearly even: on a 250 by 330 card, 330 takes 0.28 and 250
  // takes 0.22.
  const light = (pen: Pen, side: 1 | -1): Piece => ({
    art: pen.halo(0, 0, 26, colour, 0.9) + pen.spark(0, 0, 15, lit(colour, 0.7)), glow: true,
    way: [
      [0, { x: side * x, y: -side * y }, LINE], [0.28, { x: side * x, y: side * y }, LINE], [0.5, { x: -side * x, y: side * y }, LINE],
      [0.78, { x: -side * x, y: -side * y }, LINE], [1, { x: side * x, y: -side * y }],
    ],
  });
  // Twelve rays stand 30 degrees apart and the wheel turns by 30, so each ends where its neighbour
  // began and the repeat does not show.
  const rays = (pen: Pen): Piece => ({
    art: range(12).map((i) => pen.at(0, 0, pen.flat(`M-7 0L-26 ${-height}H26L7 0Z`, pen.blend(90, `${colour}/0`, `${colour}/0.5`)), i * 30)).join(''),
    glow: true, way: [[0, { alpha: 0.5, turn: 0 }, LINE], [0.5, { alpha: 0.9, turn: 15 }, LINE], [1, { alpha: 0.5, turn: 30 }]],
  });
  return {
    frames: 120, colour, size: [2 * width, 2 * height],
    draw: (pen) => [
      ...(isShown ? [rays(pen)] : []), light(pen, 1), light(pen, -1),
      ...stream(5, (i) => pen.spark(0, 0, 6 + (i % 3) * 2, lit(colour, 0.6)), y, -y, width),
    ],
  };
}

const effects: Readonly<Record<string, Effect>> = {
  shoucang1: shining('#ffd45a', 250, 330, true), shoucang2: shining('#e2ecff', 250, 330, true), shoucang3: shining('#ffb27a', 250, 330, true),
  shoucang4: shining('#9fc4ff', 250, 330, true), shoucang5: shining('#8fe0c8', 250, 330, true),
  shoucang6: shining(GOLD, 180, 236), shoucang7: shining(SILVER, 180, 236),
};

/** What plays around the cards of a collection. */
export default effects;
