/*
 * Draws the pieces around a summoned hero: card back, coloured ground, frame and night sky.
 * `summonPicture` splits the caught name at the underscore, and the two halves decide which
 * drawing is made. Ground and frame are separate pictures that share the card's size and tone, so
 * their outlines have to stay in step.
 */
import { type Colour, dim, GOLD, lit } from './colours';
import { drawCareer } from './marks';
import { box, oval, type Pen, range, star } from './Pen';
import { type Sketch, sketch, square, type Wish } from './sketch';

const [WIDTH, HEIGHT] = [164, 286];
const TONES: Readonly<Record<string, Colour>> = { blue: '#3f7fd8', purple: '#8a4fd0', orange: '#e8922c' };

const whole = (inset: number, corner: number) => box(inset, inset, WIDTH - 2 * inset, HEIGHT - 2 * inset, corner);

/** The side of a card that all have in common: night, and the star that calls heroes. */
function back(pen: Pen) {
  const [x, y] = [WIDTH / 2, HEIGHT / 2];
  // The card's corners are about 165 from its middle, so rays of 170 reach them and run past the
  // edges; `inside` of the card has to cut them.
  const rays = range(16).map((i) => pen.at(x, y, pen.flat('M0 0L-7 -170H7Z', pen.blend(-90, '#8f7cff/0.5', '#8f7cff/0')), i * 22.5)).join('');
  // Drawn once for the upper left; the turns of 90, 180 and 270 degrees point the same ornament
  // inwards at the other corners.
  const corner = (cx: number, cy: number, turn: number) =>
    pen.at(cx, cy, pen.stroke('M0 40C2 14 14 2 40 0M6 30C8 18 18 8 30 6', GOLD, 2.6) + pen.gem(8, 8, 6, '#c8487c', { sides: 4, line: 1.6 }), turn);
  const rings = [52, 44].map((r, i) => pen.stroke(oval(x, y, r), i ? '#c9b8ff' : GOLD, i ? 1.6 : 3.4)).join('');
  return pen.solid(whole(3, 14), '#2b2468', { line: 2.4, edge: 3, paint: pen.blend(90, '#3f3690', '#231d5c', '#3a2a78'), inside: rays }) +
    pen.stroke(whole(8, 10), GOLD, 3) + pen.stroke(whole(13, 7), '#a8781f', 1.4) +
    corner(17, 17, 0) + corner(WIDTH - 17, 17, 90) + corner(WIDTH - 17, HEIGHT - 17, 180) + corner(17, HEIGHT - 17, 270) +
    pen.halo(x, y, 76, '#8f7cff', 0.8) + rings + pen.solid(star(x, y, 40, 0.42, 8), GOLD, { line: 2.4, edge: 2.4 }) + pen.gem(x, y, 13, '#7fd0ff', { line: 2 }) +
    [[x, 44], [x, HEIGHT - 44]].map(([sx, sy]) => pen.spark(sx!, sy!, 12, '#ffe9a8')).join('');
}

/** The ground of a drawn hero, in the colour of his rank. */
function ground(pen: Pen, tone: Colour) {
  const [x, y] = [WIDTH / 2, HEIGHT * 0.46];
  // The light stands above the middle, so the lower corners are about 175 away. The rays of 230
  // pass every edge and are held back by the clip below.
  const rays = range(14).map((i) => pen.at(x, y, pen.flat('M0 0L-13 -230H13Z', pen.blend(-90, `${lit(tone, 0.7)}/0.75`, `${tone}/0`)), (i * 360) / 14)).join('');
  const floor = pen.at(x, HEIGHT - 54, pen.flat(oval(0, 0, 74, 17), lit(tone, 0.5), 0.4) + pen.stroke(oval(0, 0, 66, 14), '#fff6d8', 2.4, 0.8));
  return pen.flat(whole(3, 14), pen.blend(90, lit(tone, 0.3), tone, dim(tone, 0.55))) +
    pen.clip(whole(3, 14), rays + pen.halo(x, y, 92, lit(tone, 0.8), 0.9) + floor);
}

function frame(pen: Pen, tone: Colour) {
  const metal = lit(tone, 0.35), gem = (cx: number, cy: number, r: number) => pen.gem(cx, cy, r, tone, { sides: 6, line: 2 });
  const foot = pen.flat(box(8, HEIGHT - 62, WIDTH - 16, 54, 8), pen.blend(90, `${dim(tone, 0.7)}/0`, `${dim(tone, 0.75)}/0.9`));
  // Three strokes on one outline, each narrower than the last, make the metal: 9, 6 and 2.6 leave
  // 1.5 of dark and 1.7 of the middle tone on either side. Centred 5 from the edge, the widest
  // stays 0.5 inside the card. Only the foot is filled, fading in from clear, so the rest of the
  // card stays open.
  return foot + pen.stroke(whole(5, 13), '#33191c', 9) + pen.stroke(whole(5, 13), dim(tone, 0.15), 6) + pen.stroke(whole(5, 13), metal, 2.6) +
    pen.stroke(whole(10, 9), '#fff2c0', 1.2, 0.8) + gem(WIDTH / 2, 7, 8) + gem(WIDTH / 2, HEIGHT - 7, 8);
}

/** The night into which heroes come: stars, their river, and clouds below. */
function sky(pen: Pen) {
  const [w, h] = [720, 1600], stars = range(150).map((i) => {
    // The dice are rolled in a fixed order of x, y and size for each star. One more roll anywhere
    // in here shifts all the stars after it.
    const [x, y] = [pen.dice.between(0, w), pen.dice.between(0, h * 0.86)], size = pen.dice.between(0.8, 2.4);
    return i % 12 ? pen.flat(oval(x, y, size), i % 3 ? '#ffffff' : '#c9b8ff', 0.75) : pen.spark(x, y, size * 4.5, '#e8e0ff', 0.9);
  }).join('');
  // Nine wide halos climb from -10,1000 to 726,200, each flattened and tilted by -48 degrees so
  // that they run together into a band.
  const river = range(9).map((i) => pen.at(i * 92 - 10, 1000 - i * 100, pen.halo(0, 0, 210 + (i % 3) * 40, i % 2 ? '#7f4fd0' : '#3f6fe0', 0.42), -48, [1.3, 0.62])).join('');
  const clouds = range(16).map((i) => pen.halo((i * 97) % 780 - 30, h - 60 - (i % 4) * 42, 130 + (i % 5) * 22, i % 3 ? '#5a4aa8' : '#8a6fd0', 0.5)).join('');
  return pen.flat(box(0, 0, w, h), pen.blend(90, '#0e1030', '#1d1a52', '#352870', '#4a3488')) + river + stars + clouds;
}

/** What drawn heroes are shown with: "back", "sky", a ground like "blue", its frame "blue_2", a career "zhiye_1". */
export function summonPicture(wish: Wish): Sketch | null {
  // "blue_2" gives the word "blue" and the step "2", hence a frame; plain "blue" leaves the step
  // empty, hence the ground. A missing catch gives an empty word, which has no tone and ends in
  // null.
  const [word = '', step = ''] = (wish.caught[0] ?? '').split('_'), tone = TONES[word];
  if (word === 'zhiye') return square(wish, 52, (pen) => drawCareer(pen, Number(step)));
  // `sky` lays out its stars for 720 by 1600 whatever is asked for, so the hints are emptied
  // before `sketch` gets the wish.
  if (word === 'sky') return sketch({ ...wish, hints: {} }, 720, 1600, sky, 1);
  if (word === 'back') return sketch(wish, WIDTH, HEIGHT, back);
  return tone ? sketch(wish, WIDTH, HEIGHT, (pen) => (step ? frame : ground)(pen, tone)) : null;
}
