/*
 * Answers wishes for dungeon pictures: floor tiles, a portal, a shadow, the board, the arch above
 * it, item icons and the hands of a guessing game. The exported functions read the strings in
 * `wish.caught`, choose a painter and pass it with a fixed size to `sketch` or `icon`. A painter
 * returns its shapes as one joined string in which later parts lie over earlier ones, so the order
 * of the sums matters. An unknown piece or hand gives null, while an unknown item still gets an
 * icon.
 */
import { type Colour, dim, GOLD, INK, lit } from '../colours';
import { formOf, type FormName } from '../items/forms';
import { box, oval, type Pen, star } from '../Pen';
import { rowsOf } from '../rows';
import { icon, type Sketch, sketch, type Wish } from '../sketch';
import { drawSkill } from '../skills/skill';

/** The stone of the floors, by the number of their map. */
const STONES: readonly Colour[] = ['#6a5a98', '#4a7a88', '#8a5a5a'];

/** A slab of 132 by 120: its face lies a little above its foot. */
const slab = (pen: Pen, face: Colour, inside: string) =>
  pen.solid(box(3, 12, 126, 105, 12), dim(face, 0.5), { line: 2, ink: '#1c1236', edge: 0 }) +
  pen.solid(box(3, 4, 126, 102, 12), face, { line: 2, ink: '#1c1236', edge: 4, inside });

const tiles: Readonly<Record<string, (pen: Pen) => string>> = {
  open: (pen) => slab(pen, '#d8c49a', pen.stroke('M18 40L40 30M96 88L118 80M86 18L98 28', dim('#d8c49a', 0.3), 3, 0.5)),
  shut: (pen) => {
    const rune = pen.stroke(star(66, 55, 26, 0.5, 4), '#8a9af0', 4, 0.45) + pen.stroke(oval(66, 55, 34, 30), '#8a9af0', 3, 0.3);
    return slab(pen, '#453c74', rune + pen.flat(box(0, 0, 132, 30), '#ffffff', 0.06));
  },
};

/**
 * The bright opening has radii 32 by 36 on a disc of 42 by 46, which leaves a stone rim of 10 all
 * round; the gem comes last, over the rim.
 */
const portal = (pen: Pen) =>
  pen.halo(58, 60, 56, '#7ad8ff', 0.8) + pen.flat(oval(58, 96, 46, 13), INK, 0.35) +
  pen.solid(oval(58, 56, 42, 46), '#7a68ae', { line: 3, edge: 3 }) + pen.flat(oval(58, 56, 32, 36), pen.bloom(0.5, 0.5, 0.6, '#ffffff', '#8ae4ff', '#3a5ad8')) +
  pen.stroke('M58 30Q80 40 74 62Q66 82 48 74Q38 66 48 54Q56 48 62 56', '#ffffff', 4, 0.8) + pen.gem(58, 8, 9, GOLD, { sides: 6, line: 2 });

const shade = (pen: Pen) => pen.flat(oval(48, 15, 46, 13), INK, 0.35);

export const dungeonPiece = (wish: Wish): Sketch | null => {
  const [name = '', state = ''] = wish.caught;
  // A tile whose state is not in the table falls through the later tests and ends as null.
  if (name === 'tile' && tiles[state]) return sketch(wish, 132, 120, tiles[state]);
  if (name === 'portal') return sketch(wish, 116, 116, portal);
  return name === 'shade' ? sketch(wish, 96, 30, shade) : null;
};

/**
 * Map numbers count from 1 and the stones repeat: 1, 2 and 3 take them in order, 4 takes the first
 * again.
 */
const stoneOf = ({ caught }: Wish) => STONES[(Number(caught[0]) - 1) % STONES.length]!;

/** What the tiles lie in. */
export const dungeonGrid = (wish: Wish): Sketch =>
  sketch(wish, 716, 660, (pen) => {
    const stone = stoneOf(wish), studs = [24, 692].flatMap((x) => [24, 632].map((y) => pen.gem(x, y, 11, GOLD, { sides: 6, line: 2 })));
    return pen.flat(box(4, 14, 708, 644, 26), INK, 0.4) + pen.solid(box(4, 4, 708, 644, 26), dim(stone, 0.2), { line: 3, ink: '#1c1236', edge: 6 }) +
      pen.stroke(box(13, 13, 690, 626, 20), GOLD, 3, 0.7) + pen.flat(box(18, 18, 680, 616, 16), dim(stone, 0.7), 0.9) + studs.join('');
  });

/** An arch over the screen. */
export const dungeonArch = (wish: Wish): Sketch =>
  sketch({ ...wish, hints: {} }, 720, 300, (pen) => {
    const stone = stoneOf(wish), roots = [40, 96, 620, 676].map((x, i) => {
      // The ball repeats the x and the `18 * (i % 3)` of the root's end, so it hangs 6 below the
      // tip: the second root ends at (90, 208) and its ball sits at (90, 214).
      return pen.tube(`M${x} 60Q${x + 14} ${130 + 20 * i} ${x - 6} ${190 + 18 * (i % 3)}`, '#4a7a4a', 6, 2) + pen.ball(x - 6, 196 + 18 * (i % 3), 7, '#ffb04a', 2);
    });
    return pen.solid('M0 0H720V240Q690 110 560 96H160Q30 110 0 240Z', dim(stone, 0.35), { line: 3, ink: '#1c1236', edge: 6 }) + roots.join('');
  });

/** By type: what things of the dungeon look like. */
const forms: Readonly<Record<number, readonly [FormName, Colour]>> = {
  1: ['pouch', '#e0a83a'], 20: ['pill', '#e2586a'], 21: ['lotus', '#e8a8f0'], 22: ['bomb', '#5a4a6a'], 30: ['drop', '#4ac0f0'],
  40: ['saddlebag', '#b8703a'], 50: ['gloves', '#e8c08a'], 60: ['wheel', '#8a5fd0'],
};

export const dungeonThing = (wish: Wish): Sketch | null => {
  // A number without a row counts as type 1 and becomes a pouch; a row whose type has no form is
  // drawn as a skill instead.
  const no = wish.caught[0] ?? '', { ItemType = 1, AutoCollect } = rowsOf('DungeonItemCnf')[no] ?? {};
  const [form, tone] = forms[ItemType] ?? [];
  if (!form || !tone) return icon(wish, 84, (pen) => drawSkill(pen, `skill ${no}`));
  // Gold needs both the flag and an odd number: with AutoCollect set, item 7 gets it and item 8 a
  // lighter shade of its own tone.
  const accent = AutoCollect && Number(no) % 2 ? GOLD : lit(tone, 0.4);
  return icon(wish, 84, (pen) => formOf(form)(pen, { tone, accent, metal: GOLD, rank: 3 }));
};

// Rock, paper, scissors

const finger = (pen: Pen, x: number, y: number, toX: number, toY: number, skin: Colour) => pen.tube(`M${x} ${y}L${toX} ${toY}`, skin, 15, 3);

const hands: Readonly<Record<string, (pen: Pen, skin: Colour) => string>> = {
  // The knuckles are 14 wide and 13 apart, so neighbours overlap by 1 and show no gap; the thumb
  // goes over them.
  quan: (pen, skin) =>
    pen.solid(box(24, 32, 54, 44, 20), skin, { edge: 3 }) +
    [32, 45, 58, 71].map((x) => pen.solid(box(x - 7, 26, 14, 28, 7), skin, { line: 2.4, edge: 2 })).join('') + pen.solid(box(26, 52, 38, 15, 7), lit(skin, 0.15), { line: 2.4, edge: 2 }),
  // Five rows of root and tip; the palm is painted after the fingers to cover their roots.
  bu: (pen, skin) =>
    [[34, 50, 26, 18], [45, 48, 43, 10], [57, 48, 60, 11], [68, 52, 76, 22], [30, 66, 12, 50]].map(([x, y, a, b]) => finger(pen, x!, y!, a!, b!, skin)).join('') +
    pen.solid(box(27, 44, 48, 36, 15), skin, { edge: 3 }),
  jian: (pen, skin) =>
    finger(pen, 44, 50, 30, 12, skin) + finger(pen, 57, 50, 72, 12, skin) + pen.solid(box(27, 44, 48, 36, 16), skin, { edge: 3 }) +
    [60, 70].map((x) => pen.solid(box(x - 7, 42, 14, 22, 7), skin, { line: 2.4, edge: 2 })).join('') + pen.solid(box(28, 58, 34, 14, 7), lit(skin, 0.15), { line: 2.4, edge: 2 }),
};

/** The player's hand, and in stone the one of the board. */
export const guessHand = (wish: Wish): Sketch | null => {
  // A second caught string that is missing or empty means the player's own hand.
  const [name = '', isOther] = wish.caught, draw = hands[name], skin = isOther ? '#9a94b8' : '#fbd3ac';
  const cuff = (pen: Pen) => pen.solid(box(33, 76, 36, 20, 5), isOther ? '#5a5488' : '#d8483c', { edge: 3 });
  return draw ? icon(wish, 170, (pen) => cuff(pen) + draw(pen, skin)) : null;
};
