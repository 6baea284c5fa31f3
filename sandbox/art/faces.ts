/*
 * Composes chat faces from a small stock of eyes and mouths, which a table combines by number with
 * a skin and extras. All parts are functions that take the pen and return markup in the same
 * square of about 100 units, with the head centred at 50, 50. The last function picks a row,
 * stacks head, cheeks, eyes, mouth and extras in that order, and shrinks the whole to leave a
 * margin. Since parts run only when picked, the pen collects gradients and clips just for the face
 * it draws.
 */
import { type Colour, dim, GOLD, INK } from './colours';
import { box, oval, type Pen, polygon, star } from './Pen';

/**
 * The markup may refer to gradients and clips held by the pen, so it has to end up in the picture
 * of that same pen.
 */
type Part = (pen: Pen) => string;

const TEAR = '#5ab8f0';
/**
 * `side` is -1 for the left eye and 1 for the right. An offset times `side` is mirrored, and a
 * positive one points outwards; a plain offset goes the same way in both eyes.
 */
const both = (make: (x: number, side: number) => string) => make(33, -1) + make(67, 1);
const drop = (pen: Pen, x: number, y: number, size = 1) =>
  pen.at(x, y, pen.solid('M0 -12Q10 2 8 8Q5 15 0 15Q-5 15 -8 8Q-10 2 0 -12Z', TEAR, { line: 2, edge: 1.4 }), 0, size);

/**
 * The height is fixed at 8; a negative `turn` leans the puff to the left, a positive one to the
 * right.
 */
const steam = (pen: Pen, x: number, turn: number) =>
  pen.at(x, 8, pen.solid('M0 10Q-14 8 -10 -4Q-8 -14 2 -10Q14 -12 12 0Q14 8 0 10Z', '#fff4e8', { line: 2.4, edge: 1 }), turn);

/**
 * `satisfies` checks each entry but keeps the exact keys, so that `Feeling` can accept only names
 * that exist here. A `Record<string, Part>` annotation would let any string through.
 */
const eyes = {
  // The highlight is not mirrored: it sits 2 to the right in both eyes, as from one lamp.
  round: (pen) => both((x) => pen.flat(oval(x, 42, 6, 9), INK) + pen.flat(oval(x + 2, 38, 2.2), '#fff')),
  happy: (pen) => both((x) => pen.stroke(`M${x - 10} 45Q${x} 32 ${x + 10} 45`, INK, 5.4)),
  shut: (pen) => both((x) => pen.stroke(`M${x - 10} 40Q${x} 50 ${x + 10} 40`, INK, 5.4)),
  squeezed: (pen) => both((x, side) => pen.stroke(`M${x - 8 * side} 34L${x + 7 * side} 42L${x - 8 * side} 50`, INK, 5.4)),
  // With `edge` 0 and nothing inside, `solid` skips the clip, and the given paint spares the
  // gradient, so the white adds no definitions.
  wide: (pen) => both((x) => pen.solid(oval(x, 40, 12, 13), '#ffffff', { line: 2, edge: 0, paint: '#fff' }) + pen.flat(oval(x, 41, 4.4), INK)),
  hearts: (pen) => both((x) => pen.at(x, 42, pen.solid('M0 15Q-18 1 -13 -8Q-7 -15 0 -6Q7 -15 13 -8Q18 1 0 15Z', '#f0304a', { line: 2, edge: 1.6 }))),
  stars: (pen) => both((x) => pen.solid(star(x, 42, 15, 0.5, 5), '#fff27a', { line: 2.4, edge: 1 })),
  // The brow falls towards the nose: on the left from 20, 28 to 43, 38.
  angry: (pen) => both((x, side) => pen.flat(oval(x, 46, 5.4, 7), INK) + pen.stroke(`M${x + 13 * side} 28L${x - 10 * side} 38`, INK, 6)),
  // Here the brow rises towards the nose instead: on the left from 21, 37 to 41, 29.
  sad: (pen) => both((x, side) => pen.flat(oval(x, 46, 5.4, 7.4), INK) + pen.flat(oval(x + 2, 43, 2), '#fff') +
    pen.stroke(`M${x + 12 * side} 37L${x - 8 * side} 29`, INK, 4.6)),
  flat: (pen) => both((x) => pen.stroke(`M${x - 10} 42H${x + 10}`, INK, 5.4)),
  // The box is a lid that hides the upper part of the eye. Its colour repeats the default skin of
  // `drawFace`, so these eyes suit only a face without a skin of its own.
  aside: (pen) => both((x) => pen.solid(oval(x, 42, 11, 10), '#ffffff', { line: 2, edge: 0, paint: '#fff' }) + pen.flat(oval(x + 5, 42, 4.6), INK) +
    pen.flat(box(x - 13, 28, 26, 11), '#ffcf4a') + pen.stroke(`M${x - 12} 39H${x + 12}`, INK, 4)),
  wink: (pen) => pen.flat(oval(33, 42, 6, 9), INK) + pen.flat(oval(35, 38, 2.2), '#fff') + pen.stroke('M56 44Q67 34 78 44', INK, 5.4),
  spiral: (pen) => both((x) => pen.stroke(`M${x} 42q4 -5 -2 -7q-9 0 -8 8q2 9 11 8q10 -3 8 -13q-3 -9 -13 -9`, INK, 3.6)),
  crossed: (pen) => both((x) => pen.stroke(`M${x - 8} 34L${x + 8} 50M${x + 8} 34L${x - 8} 50`, INK, 5.4)),
  shades: (pen) => pen.stroke('M8 36H92', INK, 5) +
    both((x) => pen.solid(`M${x - 16} 34H${x + 16}V44Q${x + 14} 56 ${x} 56Q${x - 14} 56 ${x - 16} 44Z`, '#2c2a4c', { line: 2, edge: 1 }) +
      pen.stroke(`M${x - 9} 40L${x - 2} 48`, '#ffffff', 3, 0.8)),
} satisfies Record<string, Part>;

/**
 * Shared by `laugh` and `drool`, so a change of shape reaches both.
 */
const grin = 'M28 58Q50 64 72 58Q70 84 50 84Q30 84 28 58Z';
const mouths = {
  smile: (pen) => pen.stroke('M34 62Q50 78 66 62', INK, 5.4),
  // The tongue and the teeth are drawn larger than the mouth and cut off at its rim; the teeth
  // come second and lie on top.
  laugh: (pen) => pen.solid(grin, '#8a2a30',
    { line: 2.6, edge: 0, inside: pen.flat(oval(50, 86, 15, 11), '#ff8a8a') + pen.flat('M26 56H74V64H26Z', '#fff') }),
  teeth: (pen) => pen.solid('M28 60Q50 66 72 60Q70 78 50 78Q30 78 28 60Z', '#ffffff',
    { line: 2.8, edge: 0, paint: '#fff', inside: pen.stroke('M26 69H74M39 58V80M50 58V80M61 58V80', INK, 2.2, 0.8) }),
  frown: (pen) => pen.stroke('M34 76Q50 60 66 76', INK, 5.4),
  wail: (pen) => pen.solid('M30 80Q32 58 50 58Q68 58 70 80Q50 72 30 80Z', '#8a2a30', { line: 2.6, edge: 0 }),
  gasp: (pen) => pen.solid(oval(50, 72, 9, 12), '#8a2a30', { line: 2.8, edge: 0 }),
  kiss: (pen) => pen.stroke('M46 60Q58 62 50 68Q60 72 46 78', INK, 5),
  wavy: (pen) => pen.stroke('M30 70Q37 62 43 70T56 70T70 70', INK, 5),
  straight: (pen) => pen.stroke('M36 70H64', INK, 5.4),
  smirk: (pen) => pen.stroke('M36 70Q54 74 68 60', INK, 5.4),
  // The tongue follows the line of the mouth and covers part of it.
  tongue: (pen) => pen.stroke('M30 62Q50 72 70 62', INK, 5) +
    pen.solid('M48 67H66V76Q64 88 57 88Q49 88 48 76Z', '#ff6a7a', { line: 2.4, edge: 1.4, inside: pen.stroke('M57 66V80', dim('#ff6a7a', 0.5), 2) }),
  drool: (pen) => pen.solid(grin, '#8a2a30', { line: 2.6, edge: 0 }) + drop(pen, 70, 80, 1),
  small: (pen) => pen.stroke('M43 70Q50 75 57 70', INK, 5),
} satisfies Record<string, Part>;

/**
 * Only `eyes` and `mouth` are required; `drawFace` supplies the skin and leaves out missing
 * extras.
 */
interface Feeling {
  eyes: keyof typeof eyes;
  mouth: keyof typeof mouths;
  skin?: Colour;
  /** What else tells it. */
  more?: Part;
}

const RED = '#ff7a5c';

/** The faces of the chat by their numbers from 1 on. */
export const feelings: readonly Feeling[] = [
  { eyes: 'round', mouth: 'smile' },
  { eyes: 'happy', mouth: 'laugh' },
  // Laughing in tears
  { eyes: 'squeezed', mouth: 'laugh', more: (pen) => drop(pen, 12, 54, 1.1) + drop(pen, 88, 54, 1.1) },
  // In love
  { eyes: 'hearts', mouth: 'laugh', skin: '#ffb8a0' },
  // A kiss
  { eyes: 'wink', mouth: 'kiss',
    more: (pen) => pen.at(80, 70, pen.solid('M0 14Q-16 1 -12 -8Q-6 -14 0 -6Q6 -14 12 -8Q16 1 0 14Z', '#f0304a', { line: 2.2, edge: 1.4 }), 14) },
  { eyes: 'shades', mouth: 'smirk' },
  // Starry-eyed
  { eyes: 'stars', mouth: 'laugh' },
  { eyes: 'wink', mouth: 'tongue' },
  // Greedy for food
  { eyes: 'happy', mouth: 'drool' },
  // Shy
  { eyes: 'shut', mouth: 'small', skin: '#ffc08a',
    // These blushes lie at 22 and 78, over the fainter cheeks that every face gets at 17 and 83.
    more: (pen) => both((x, side) => pen.flat(oval(x + 11 * side, 58, 12, 7), '#ff5a5a', 0.6) +
      pen.stroke(`M${x + 6 * side} 60l4 -6M${x + 14 * side} 60l4 -6`, '#d8403c', 2.6)) },
  // Weeping
  { eyes: 'shut', mouth: 'wail',
    // The streams run down to 99, past the chin. The clip repeats the centre and radius of the
    // head in `drawFace`, so the two must change together.
    more: (pen) => pen.clip(oval(50, 50, 43), both((x) => pen.flat(`M${x - 7} 47H${x + 7}L${x + 9} 99H${x - 9}Z`, TEAR, 0.9))) },
  // Sad, with one tear
  { eyes: 'sad', mouth: 'frown', skin: '#ffdc7a', more: (pen) => drop(pen, 28, 66, 0.9) },
  { eyes: 'angry', mouth: 'frown', skin: RED },
  // Beside himself
  { eyes: 'angry', mouth: 'teeth', skin: '#f0503c', more: (pen) => steam(pen, 14, -30) + steam(pen, 86, 30) },
  { eyes: 'wide', mouth: 'gasp' },
  // Scared
  { eyes: 'wide', mouth: 'wavy', skin: '#a8c8f0', more: (pen) => pen.stroke('M22 10V22M32 6V20M42 5V18', '#4a6ab0', 4, 0.8) },
  // Dizzy
  { eyes: 'spiral', mouth: 'wavy', skin: '#c8e08a' },
  // Ill at ease: a drop of sweat
  { eyes: 'flat', mouth: 'straight', more: (pen) => drop(pen, 84, 26, 1.3) },
  // Scorn
  { eyes: 'aside', mouth: 'smirk' },
  // Wondering
  { eyes: 'round', mouth: 'small',
    // The same path is stroked twice, 12 wide in dark and 6 wide in white, which leaves a rim of 3
    // on either side. Both copies must stay alike.
    more: (pen) => pen.at(82, 16, pen.stroke('M-9 -6Q-8 -18 2 -18Q14 -16 11 -5Q8 2 1 4V10', INK, 12) +
      pen.stroke('M-9 -6Q-8 -18 2 -18Q14 -16 11 -5Q8 2 1 4V10', '#ffffff', 6) + pen.ball(1, 21, 4, '#ffffff', 2.6)) },
  // Asleep
  { eyes: 'shut', mouth: 'gasp',
    // The second letter is smaller and thinner: 9 and 4.6 wide, against 11 and 5.6 for the first.
    more: (pen) => ['M62 14H80L62 32H80', 'M84 0H96L84 12H96'].map((d, i) => pen.stroke(d, INK, 11 - i * 2) +
      pen.stroke(d, '#a8d8ff', 5.6 - i)).join('') },
  // Knocked out
  { eyes: 'crossed', mouth: 'tongue', skin: '#d8d0e8' },
  // Proud
  { eyes: 'happy', mouth: 'teeth', more: (pen) => pen.solid('M12 26L16 0L34 14L50 -4L66 14L84 0L88 26Q50 10 12 26Z', GOLD, { line: 2.8, edge: 2 }) +
    pen.gem(50, 12, 6, '#e8483c', { line: 1.8 }) },
  // Well done: a thumb
  { eyes: 'happy', mouth: 'smile',
    more: (pen) => pen.at(78, 78,
      pen.solid(polygon([[-16, -2], [-6, -4], [0, -24], [8, -24], [8, -8], [20, -8], [20, 18], [-16, 18]]), '#ffd9a8',
        { line: 3, edge: 2.4, inside: pen.stroke('M6 -1H20M6 8H20', dim('#ffd9a8', 0.5), 2) })) },
  // A party hat
  { eyes: 'squeezed', mouth: 'laugh',
    more: (pen) => pen.solid('M28 26L54 2L74 20Q52 14 28 26Z', '#7a6cf0', { line: 2.8, edge: 2 }) + pen.ball(54, 3, 6, '#ffe27a', 2) },
  // Golden, and it shines
  { eyes: 'stars', mouth: 'teeth', skin: '#ffd870',
    more: (pen) => pen.spark(14, 16, 13, '#fff6c0') + pen.spark(88, 22, 10, '#fff6c0') + pen.spark(84, 86, 12, '#fff6c0') },
  // A cat
  { eyes: 'happy', mouth: 'small', skin: '#ffc9a0',
    // The ears are drawn over the head, so their fill repeats this row's skin to look joined to
    // it.
    more: (pen) => pen.solid('M9 36L12 0L38 13Z', '#ffc9a0', { line: 2.8, edge: 2 }) + pen.solid('M91 36L88 0L62 13Z', '#ffc9a0', { line: 2.8, edge: 2 }) +
      pen.stroke('M4 56H22M4 66L22 62M96 56H78M96 66L78 62', INK, 2.6, 0.8) },
  // In spring: a flower behind the ear
  { eyes: 'shut', mouth: 'smile', skin: '#ffd7b0',
    more: (pen) => [0, 72, 144, 216, 288].map((turn) => pen.at(80, 18, pen.flat(oval(0, -10, 7, 10), '#ff8ab0'), turn)).join('') + pen.ball(80, 18, 6, '#ffe27a', 2) },
];

/** A face for the chat by its number. */
export function drawFace(pen: Pen, number: number): string {
  // Position in the table is the number, so a row put in between renumbers all that follow.
  // Numbers past the end wrap around: with 28 rows, 29 gives index 0, the first face. 0 gives
  // index -1, finds nothing and also falls back to the first.
  const { eyes: eye, mouth, skin = '#ffcf4a', more } = feelings[(number - 1) % feelings.length] ?? feelings[0]!;
  const cheeks = pen.flat(oval(17, 58, 8, 5), '#ff7a5a', 0.4) + pen.flat(oval(83, 58, 8, 5), '#ff7a5a', 0.4);
  // Extras come last, so hats, tears and hands cover the face. Scaling by 0.9 and moving by 5, 6
  // puts the centre of the head at 50, 51 and makes room above: the crown's tip at -4 lands at
  // 2.4.
  return pen.at(5, 6, pen.ball(50, 50, 43, skin) + cheeks + eyes[eye](pen) + mouths[mouth](pen) + (more?.(pen) ?? ''), 0, 0.9);
}
