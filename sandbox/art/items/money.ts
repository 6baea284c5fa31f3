/*
 * Draws money: coins and ingots. A coin whose look has an emblem or a sign becomes a token with
 * that on enamel, and any other becomes a plain coin with a square hole. The parts are built round
 * 0, 0 and moved to the middle of the field by pen.at, and pen.dice varies the token's rim and the
 * number of ingots.
 */
import { type Colour, dim, lit, mix } from '../colours';
import { fit } from '../fit';
import { cast } from '../letters';
import { oval, type Pen, range, star } from '../Pen';
import type { Form, Look } from './Look';

/** Money that all take: a round coin with a square hole. */
const plainCoin = (pen: Pen, metal: Colour) =>
  pen.at(
    50, 50,
    pen.at(2, 4, pen.solid(oval(0, 0, 24), dim(metal, 0.3))) +
      pen.solid(oval(0, 0, 24), metal, { line: 1.5, edge: 2 }) +
      pen.solid(oval(0, 0, 17.5), dim(metal, 0.12), { line: 1.2, ink: dim(metal, 0.55), edge: 1.6 }) +
      pen.solid('M-8 -8H8V8H-8Z', dim(metal, 0.7), { line: 2, ink: lit(metal, 0.3), edge: 0 }) +
      [0, 90, 180, 270].map((a) => pen.at(0, 0, pen.stroke('M-3 -13.5H3', dim(metal, 0.6), 2.4), a)).join('') +
      pen.shine(-13, -14, 6, 2.2, -42),
    0, 1.6,
  );

/** The rims by which coins of modes differ, whatever is on them. */
const rims = [oval(0, 0, 43), star(0, 0, 46, 0.9, 12), star(0, 0, 46, 0.92, 4, 45), star(0, 0, 47, 0.86, 8), star(0, 0, 46, 0.9, 6)];

/** A coin that only one mode takes: its picture on enamel. */
function token(pen: Pen, { metal, tone, emblem, sign }: Look) {
  const rim = pen.dice.pick(rims);
  const ground = dim(tone, 0.3);
  // 20 dots at 18 degrees close the circle. At 37.6 with a radius of 1.5 they reach from 36.1 to
  // 39.1, clear of the enamel's edge at 33.
  const dots = range(20).map((i) => pen.at(0, 0, pen.flat(oval(0, -37.6, 1.5), dim(metal, 0.5)), i * 18));
  // The emblem's field of 100 shrinks by 0.54 to 54, so a shift of -27 both ways centres it. It
  // wins over the sign when a look has both.
  return pen.at(
    50, 50,
    pen.at(3, 6, pen.solid(rim, dim(metal, 0.35))) + pen.solid(rim, metal, { line: 1.5, edge: 3 }) + dots.join('') +
      pen.solid(oval(0, 0, 33), ground,
        { line: 1.4, ink: dim(metal, 0.6), edge: 2, paint: pen.bloom(0.4, 0.3, 0.85, lit(ground, 0.45), ground, dim(ground, 0.4)) }) +
      (emblem ? pen.at(-27, -27, fit(pen, emblem(pen)), 0, 0.54) : cast(pen, sign ?? '', 0, 0, 44, lit(metal, 0.4), dim(ground, 0.7))) +
      pen.shine(-27, -28, 7, 2.4, -42),
  );
}

/**
 * An empty sign counts as none, so a look without an emblem then gets the plain coin.
 */
export const coin: Form = (pen, look) => (look.emblem || look.sign ? token(pen, look) : plainCoin(pen, look.metal));

export const ingot: Form = (pen, look) => {
  const one = (gold: string) =>
    pen.solid('M-38 -14Q-30 6 -22 24Q0 32 22 24Q30 6 38 -14Q20 -4 0 -4Q-20 -4 -38 -14Z', gold, { edge: 3.6 }) +
    pen.solid(
      'M-38 -14Q-24 -22 -16 -14Q0 -34 16 -14Q24 -22 38 -14Q24 2 0 2Q-24 2 -38 -14Z', lit(gold, 0.2),
      { line: 2, edge: 2 },
    ) +
    pen.solid('M-17 -14Q0 -36 17 -14Q0 -6 -17 -14Z', lit(gold, 0.3), { line: 1.8, edge: 2.2 }) +
    pen.shine(-7, -20, 4, 2, -30) +
    pen.shine(-20, 8, 2, 7, -22, 0.6);
  const many = pen.dice.chance(0.45);
  // A little of the tone is mixed in, so that ingots of the same metal still differ.
  const gold = mix(look.metal, look.tone, 0.18);
  // In the heap the two rear ingots are dimmer and painted first; the third, lower and larger,
  // covers their inner ends.
  return many
    ? pen.at(34, 42, one(dim(gold, 0.12)), -8, 0.72) + pen.at(66, 42, one(dim(gold, 0.12)), 8, 0.72) +
      pen.at(50, 62, one(gold), 0, 0.95)
    : pen.at(50, 54, one(gold), -6, 1.15) + pen.spark(78, 26, 9);
};
