/*
 * Finds the effect for a name in the contest for pillars and builds it on demand. The default
 * function takes colour, state and place out of the name with two patterns, then compares the
 * remaining names one by one. Small functions return the pieces for each scene, and a shared
 * helper wraps them with frames, size and colour. Two motion helpers, one for rising and sinking
 * and one for pulsing, end as they began, so what they move can repeat without a jump.
 */
import { EASE_OUT, LINE, SMOOTH } from '../../../../src/engine/anim/SkeletonData';
import { type Colour, GOLD, lit } from '../../colours';
import { pillar, realmOf, stand } from '../../scenes/pillars';
import { box, oval, type Pen, range } from '../../Pen';
import { AIRS } from '../../scenes/airs';
import { house, island, pine } from '../../scenes/pieces';
import { type Effect, flash, type Piece, ring, spray, stream } from '../ways';

/** Goes up and down, and ends as it began. */
const floating = (art: string, by: number, x = 0, y = 0): Piece =>
  ({ art, way: [[0, { x, y }, SMOOTH], [0.5, { x, y: y - by }, SMOOTH], [1, { x, y }]] });

/**
 * The offset goes into the way and not into the art, so the swelling to 1.08 happens about the
 * middle of the light itself. The later keys leave x and y out.
 */
const breathing = (art: string, from = 0.55, x = 0, y = 0): Piece =>
  ({ art, way: [[0, { x, y, alpha: from, size: 1 }, SMOOTH], [0.5, { alpha: 1, size: 1.08 }, SMOOTH], [1, { alpha: from, size: 1 }]] });

/** A tier as an island with its pillar. Around the player's own one there is light. */
function tier(pen: Pen, word: string, isOwn: boolean): Piece[] {
  // The word leads to a realm, which gives both the pillar's colour and the name of the air that
  // tints land and trees.
  const { air: name, colour } = realmOf(word), air = AIRS[name];
  // Island, houses, trees and pillar form one string, so they float together. The pillar ends up
  // at (6, 58 - 92) = (6, -34); the lights below use x 6 to stay in line with it.
  const land = pen.at(0, -92, island(pen, air, 0, 60, 330, 0, 0.4) + house(pen, -92, 54, 66, { roof: colour, floors: 2 }) + pine(pen, -146, 56, 44, air.green) +
    house(pen, 104, 56, 52, { roof: lit(colour, 0.15) }) + pine(pen, 148, 58, 40, air.green) + pen.at(6, 58, pillar(pen, colour, 104), 0, 1.05));
  const beam = pen.flat('M-34 0L-58 -250H58L34 0Z', pen.blend(-90, `${lit(colour, 0.5)}/0.75`, `${lit(colour, 0.5)}/0`));
  const lights = [breathing(pen.halo(0, 0, 150, colour, 0.8), 0.5, 6, -110), breathing(beam, 0.45, 6, -36)];
  // Another player's tier is just the floating land. The own one gets the lights, a wider float of
  // 8 instead of 5, and rising sparks.
  return [...(isOwn ? lights : []), floating(land, isOwn ? 8 : 5), ...(isOwn ? stream(8, () => pen.spark(0, 0, 10, lit(colour, 0.6)), -20, -200, 240) : [])];
}

/** By the place in an area: where the animation's middle lies beside the feet of who stands there. */
const FEET: Readonly<Record<number, readonly [x: number, y: number]>> = { 1: [-10, 386], 2: [205, 10], 3: [100, -196], 4: [-106, -304] };

/** Light that runs up around who holds a pillar. */
const running = (pen: Pen, colour: Colour): Piece[] => [
  breathing(pen.at(0, 50, ring(pen, 66, lit(colour, 0.3), 0.3)), 0.35),
  ...stream(9, (i) => pen.flat(`M-2 0Q0 -${26 + (i % 3) * 12} 2 0Q0 8 -2 0Z`, lit(colour, 0.55), 0.95), 52, -120, 130),
];

/** A shaft of light from above: the player's own pillar. */
const shaft = (pen: Pen): Piece[] => [
  breathing(pen.flat('M-52 8L-74 -250H74L52 8Q0 26 -52 8Z', pen.blend(-90, '#ffe9a0/0.8', '#ffe9a0/0')), 0.5),
  ...stream(8, () => pen.spark(0, 0, 9, '#fff4c0'), 6, -200, 110),
];

/** Somebody arrives out of the light. */
const arrival = (pen: Pen): Piece[] => [
  { art: pen.flat('M-60 10L-40 -300H40L60 10Q0 30 -60 10Z', pen.blend(-90, '#fff6d0/1', '#ffe9a0/0')), way: [[0, { alpha: 0, wide: 0.1 }, EASE_OUT], [0.4, { alpha: 1, wide: 1 }, LINE], [0.6, { alpha: 1, wide: 1.1 }, EASE_OUT], [1, { alpha: 0, wide: 0.2 }]] },
  flash(pen.at(0, 4, ring(pen, 80, GOLD, 0.32)), 0.2, 1.7, 0.3, 0.95), flash(pen.halo(0, -50, 120, '#fff2c0', 1), 0.3, 1.3, 0.35, 0.9),
  ...spray(12, () => pen.spark(0, -40, 14, '#fff2c0'), 120, 0.42, 1),
];

/** Two swords that clash: a battle goes on there. */
const clash = (pen: Pen): Piece[] => {
  const sword = pen.solid('M-5 20V-38L0 -50L5 -38V20Z', '#e8f0fa', { line: 2.4, edge: 2 }) + pen.solid('M-15 18H15V25H-15Z', GOLD, { line: 2, edge: 1.4 }) + pen.tube('M0 27V40', '#9a4a30', 6, 2);
  // The sign of turn mirrors the sword. With 46 it starts at x 23, swings to about 33 degrees at x
  // 0 by time 0.3, then draws back to where it began.
  const side = (turn: number): Piece => ({ art: sword, way: [[0, { turn, x: turn * 0.5 }, EASE_OUT], [0.3, { turn: turn * 0.72, x: 0 }, SMOOTH], [1, { turn, x: turn * 0.5 }]] });
  return [breathing(pen.halo(0, -4, 58, '#ff7a4a', 0.9), 0.5), side(46), side(-46), flash(pen.flat(oval(0, -10, 13), '#fff4c0'), 0.3, 1.6, 0.24, 0.6)];
};

/** Lights drift over a landscape as large as a screen. */
const drifting = (pen: Pen, colour: Colour, width: number, height: number): Piece[] => range(14).map((i): Piece => {
  // A fixed scatter over the given area: for 700 by 1100, light 1 starts at x 77 and y -143. The
  // latest start is 0.6, so the last key falls at 0.98.
  const x = (((i * 61) % 100) / 100 - 0.5) * width, y = (((i * 37) % 100) / 100 - 0.5) * height, at = (i % 7) / 10;
  return {
    art: i % 3 ? pen.halo(0, 0, 12, lit(colour, 0.6), 0.9) : pen.spark(0, 0, 11, lit(colour, 0.7)),
    way: [[0, { alpha: 0 }, LINE], [at, { alpha: 0, x, y }, LINE], [at + 0.18, { alpha: 0.9, x: x + 12, y: y - 34 }, LINE], [at + 0.38, { alpha: 0, x: x - 6, y: y - 80 }]],
  };
});

/**
 * The offset of the stall from the middle of the animation.
 */
const STALL = [234, -108] as const;

/** A stall beside a small pillar, with the coins of the contest; its middle lies where the gorge wants it. */
function stall(pen: Pen): Piece[] {
  const roof = 'M-84 -70L-62 -112H62L84 -70Z', stripes = [-44, 0, 44].map((x) => pen.flat(box(x - 11, -112, 22, 42), '#fff2d0')).join('');
  const shop = pen.solid(box(-66, -72, 132, 76, 6), '#7a4a2c', { line: 3, edge: 4 }) + pen.flat(box(-52, -60, 104, 30), '#2c2038') +
    [-30, 0, 30].map((x) => pen.ball(x, -40, 11, GOLD, 2.4)).join('') + pen.solid(box(-74, -30, 148, 16, 5), '#b9794a', { line: 3, edge: 3 }) +
    pen.solid(roof, '#4a8ad0', { line: 3, edge: 4, inside: stripes });
  // The shop and its halo are shifted as a whole. The sparks carry the offset in their own art
  // instead, since the stream sets their movement on top of it.
  const [x, y] = STALL, at = (art: string) => pen.at(x, y, art);
  return [
    breathing(at(pen.halo(0, -50, 120, '#ffd98a', 0.7)), 0.5), { art: at(pen.at(92, 4, pillar(pen, '#58bf6a', 112), 0, 0.8) + shop), way: [[0, {}, LINE], [1, {}]] },
    ...stream(6, () => pen.spark(x, y, 9, '#fff2c0'), -30, -150, 160),
  ];
}

/**
 * Colour comes last so that callers content with the pale gold can leave it out.
 */
const loop = (frames: number, size: readonly [number, number], draw: Effect['draw'], colour: Colour = '#ffe9a0'): Effect => ({ frames, size, colour, draw });

/** What plays in the contest for pillars under that name; null for any other one. */
export default function oreEffect(name: string): Effect | null {
  // For qingsexuanzhong the word is qing and the state xuanzhong, which marks the player's own
  // tier; daiji gives the plain one. Without a match both are undefined.
  const [, word, state] = /^(qing|lan|zi|huang)se(xuanzhong|daiji)$/.exec(name) ?? [];
  if (word) return loop(160, [400, 360], (pen) => tier(pen, word, state === 'xuanzhong'), realmOf(word).colour);
  // The lookup runs before tone is tested, so for the names handled further down realmOf gets
  // undefined and still has to return an object with a colour.
  const [, tone, part, place] = /^shengjingzhengduo_(lv|lan|zi|cheng)(?:_(ditai|liuguang)(\d)?)?$/.exec(name) ?? [], { colour } = realmOf(tone);
  if (part === 'ditai') {
    // A missing place becomes NaN, which finds no entry, so the stand falls back to the middle. So
    // does a digit outside 1 to 4.
    const [x, y] = FEET[Number(place)] ?? [0, 0];
    return loop(160, [200, 180], (pen) => [{ art: stand(pen, colour), way: [[0, { x, y }, LINE], [1, { x, y }]] }], colour);
  }
  // Just liuguang is left here, and its digit plays no part. This test must stay before the one
  // for tone, because tone is set for these names too.
  if (part) return loop(120, [180, 240], (pen) => running(pen, colour), colour);
  if (tone) return loop(360, [720, 1280], (pen) => drifting(pen, colour, 700, 1100), colour);
  if (name === 'shengjingbgtx') return loop(480, [720, 1400], (pen) => drifting(pen, '#ffd98a', 700, 2900));
  if (name === 'kunrukou') return loop(160, [260, 220], stall);
  if (name === 'bentiguangzhu') return loop(120, [180, 300], shaft);
  if (name === 'chuxianguang') return loop(48, [200, 340], arrival);
  return name === 'battle_enemy' ? loop(60, [140, 140], clash, '#ff7a4a') : null;
}
