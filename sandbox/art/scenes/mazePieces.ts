/*
 * Draws the parts of a maze: door frames, the slabs that close them, steps, mist, an arrow and
 * treasure cards. mazePiece splits a wish into a kind and a number and picks the drawer and field
 * size. Frame and slab share one field, one set of door positions and one arch outline, so a slab
 * laid over its frame fits the opening.
 */
import { dim, GOLD, lit } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { type Sketch, sketch, type Wish } from '../sketch';

/** The light behind the doors, by room. */
export const DOOR_LIGHTS = ['#a562e8', '#5a9cf0', '#58c878'] as const;
/**
 * The frame's light and dark tones and its sill are derived from this colour; the closing slab has
 * colours of its own.
 */
const STONE = '#5b4f86';
const INK = '#1c1236';

const arch = (x: number, half: number, top: number) =>
  `M${x - half} 236V${top + half}Q${x - half} ${top} ${x} ${top - 6}Q${x + half} ${top} ${x + half} ${top + half}V236Z`;

/** Where the leaves of a door are: one in the middle, or two. */
const leaves = (index: number) => (index === 2 ? [58, 182] : [120]);

/** The frame in which a door stands, 240 by 250. */
function frame(pen: Pen, index: number): string {
  // Doors count from 1 to 3, hence the minus one. Twin doors are narrower: with the 12 of stone
  // around them they span 1 to 115 and 125 to 239 of the 240.
  const light = DOOR_LIGHTS[index - 1]!, isDouble = index === 2, half = isDouble ? 45 : 62;
  const one = (x: number) => {
    // The studs run from 88 to 216, midway between the opening's edge at half - 6 and the outer
    // edge at half + 12.
    const studs = range(5).map((i) => pen.ball(x - half - 3, 88 + 32 * i, 3.4, GOLD, 1) + pen.ball(x + half + 3, 88 + 32 * i, 3.4, GOLD, 1)).join('');
    return pen.solid(arch(x, half + 12, 18), STONE, { line: 3, ink: INK, edge: 3, paint: pen.blend(90, lit(STONE, 0.25), dim(STONE, 0.25)) }) + studs +
      pen.flat(arch(x, half - 6, 34), pen.blend(90, dim(light, 0.7), dim(light, 0.45), dim(light, 0.75))) +
      pen.stroke(arch(x, half - 6, 34), GOLD, 3, 0.9) + pen.gem(x, 22, 11, light, { sides: 6, line: 2 });
  };
  // The sill comes last, to cover the feet of the arches, which end at 236.
  return leaves(index).map(one).join('') + pen.solid(box(isDouble ? 2 : 34, 232, isDouble ? 236 : 172, 16, 6), lit(STONE, 0.15), { line: 2.4, ink: INK, edge: 2 });
}

/** The stone that closes it. */
function closed(pen: Pen, index: number): string {
  // The slab is 2 units narrower on each side than the frame's opening: 37 against 45 - 6, and 54
  // against 62 - 6.
  const light = DOOR_LIGHTS[index - 1]!, half = index === 2 ? 37 : 54;
  return leaves(index).map((x) => {
    const slab = pen.solid(arch(x, half, 38), '#7466a4', { line: 2.6, ink: INK, edge: 3, paint: pen.blend(90, '#8d7fbe', '#544880') });
    return slab + pen.stroke(`M${x} 44V232`, INK, 2.4, 0.7) + pen.stroke(oval(x, 132, 24), light, 4, 0.75) + pen.gem(x, 132, 12, dim(light, 0.2), { sides: 6, line: 2 });
  }).join('');
}

/** Floating stones that lead on, 90 by 60. */
const steps = (pen: Pen, isRight: boolean) => range(3).map((i) => {
  // The two directions mirror each other within 90: x runs 16, 43, 70 or 74, 47, 20, while the
  // stones rise and shrink from 13 to 11.
  const x = isRight ? 16 + 27 * i : 74 - 27 * i, y = 46 - 15 * i, r = 13 - i;
  return pen.flat(oval(x, y + 6, r, r * 0.45), '#120c2c', 0.35) + pen.solid(oval(x, y, r, r * 0.46), '#8a7cba', { line: 2, ink: INK, edge: 1.6 });
}).join('');

/** Dark mist over the ground, 150 by 150. */
const mist = (pen: Pen) => pen.halo(75, 112, 70, '#1a1040', 0.9) + range(5).map((i) => {
  // Steps of 1.3 radians spread five puffs almost evenly around a flat ring, each squashed to half
  // its height.
  return pen.at(75 + 34 * Math.cos(i * 1.3), 112 + 12 * Math.sin(i * 1.3), pen.halo(0, 0, 34, i % 2 ? '#3a2a78' : '#22184c', 0.8), 0, [1, 0.5]);
}).join('') + pen.spark(48, 96, 7, '#b9a0ff', 0.7) + pen.spark(104, 108, 6, '#b9a0ff', 0.6);

const arrow = (pen: Pen) => pen.solid('M22 36L4 16H14V4H30V16H40Z', '#ffd25a', { line: 2.6, ink: '#7a3a10', edge: 2.4 });

/** The ground of a treasure's card, by how rare it is: 208 by 330. */
function card(pen: Pen, rare: number): string {
  // Ranks 1 to 3 pick a pair; another number falls back to the first.
  const [edge, glow] = [['#4a8fd8', '#bfe0ff'], ['#9a55d0', '#ecd0ff'], ['#e39a26', '#ffe9a8']][rare - 1] ?? ['#4a8fd8', '#bfe0ff'];
  return pen.solid(box(4, 4, 200, 322, 18), '#f6ead0', { line: 3, ink: dim(edge!, 0.45), edge: 3, paint: pen.blend(90, '#fbf3de', '#ecd9b4') }) +
    pen.clip(box(7, 7, 194, 316, 16), pen.flat(box(0, 0, 208, 132, 0), pen.blend(90, edge!, lit(edge!, 0.35))) + pen.halo(104, 82, 84, glow!, 0.9)) +
    pen.stroke(box(10, 10, 188, 310, 13), edge!, 3) + pen.stroke('M10 132H198', GOLD, 3);
}

/** What the rooms of the maze are made of. */
export function mazePiece(wish: Wish): Sketch {
  // Empty text, 0 or text that is no number counts as 1.
  const [kind = '', text = ''] = wish.caught, number = Number(text) || 1;
  switch (kind) {
    case 'beijing_men': return sketch(wish, 240, 250, (pen) => frame(pen, number));
    case 'weikaiqi_men': return sketch(wish, 240, 250, (pen) => closed(pen, number));
    case 'taijie_': return sketch(wish, 90, 60, (pen) => steps(pen, number === 2));
    case 'anbg': return sketch(wish, 150, 150, mist);
    case 'jiantou': return sketch(wish, 44, 40, arrow);
    // An unknown kind also ends here, as a card.
    default: return sketch(wish, 208, 330, (pen) => card(pen, number));
  }
}
