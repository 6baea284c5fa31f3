/*
 * Paints a night feast: the terrace where it is held, a cooking pot in four grades, and a wide
 * banner that reuses the pot and the lanterns. Each drawing function returns one string of art
 * joined from back to front, so whatever is added later lies over what came before. The rules at
 * the end match a picture's name, and a captured digit picks the grade of the pot. The terrace and
 * the banner share one air, while each picture has its own size.
 */
import { dim, GOLD, lit } from '../colours';
import { oval, type Pen, range } from '../Pen';
import { AIRS } from '../scenes/airs';
import { cloudSea, house, island, lamp, pine, sky } from '../scenes/pieces';
import { type Rule, sketch } from '../sketch';

const [WIDTH, HEIGHT] = [820, 1640] as const;
const air = AIRS.night;

/** A rope of lanterns between two posts. */
function lanterns(pen: Pen, from: number, to: number, y: number, sag: number, count: number, size = 1) {
  // This is the rope's own curve: a quadratic whose control point lies twice the sag down hangs 4
  // * sag * k * (1 - k) below the straight line. At k = 0.5 that is exactly the sag. Change one
  // without the other and the lanterns leave their rope.
  const at = (k: number) => [from + (to - from) * k, y + sag * 4 * k * (1 - k)] as const;
  // The halo goes first to lie behind its lantern. The lantern is drawn from its hanging point, so
  // a smaller size still leaves it on the rope.
  const one = (k: number, i: number) => {
    const [x, top] = at(k), tone = i % 2 ? '#e8483c' : '#f08a30';
    return pen.halo(x, top + 26 * size, 62 * size, '#ffb04a', 0.6) + pen.at(x, top, (
      pen.stroke('M0 0V10', '#5a3a24', 3) + pen.solid('M-17 14Q0 6 17 14Q25 26 17 40Q0 48 -17 40Q-25 26 -17 14Z', tone, {
        line: 2, edge: 3, paint: pen.bloom(0.5, 0.45, 0.7, '#fff2b0', lit(tone, 0.25), tone),
        inside: pen.stroke('M-9 8Q-14 27 -9 46M0 8V46M9 8Q14 27 9 46', dim(tone, 0.25), 1.6, 0.6),
      }) + pen.solid('M-9 9H9V14H-9Z', GOLD, { line: 1.6, edge: 1 }) + pen.stroke('M0 46V60M-4 47V56M4 47V56', '#f0c050', 2)
    ), 0, size);
  };
  // Half steps keep lanterns off the posts: with a count of 4 they hang at 0.125, 0.375, 0.625 and
  // 0.875 of the way.
  return pen.stroke(`M${from} ${y}Q${(from + to) / 2} ${y + sag * 2} ${to} ${y}`, '#3a2418', 3.4) + range(count).map((i) => one((i + 0.5) / count, i)).join('');
}

/** A low table with bowls. */
const table = (pen: Pen, x: number, y: number, size: number) => {
  const bowl = (dx: number, dy: number, tone: string) => pen.at(dx, dy, (
    pen.solid('M-15 -4H15Q13 10 5 11H-5Q-13 10 -15 -4Z', '#f4e8d0', { line: 1.8, edge: 2 }) + pen.solid(oval(0, -4, 15, 5), tone, { line: 1.6, edge: 1.4 })
  ));
  return pen.at(x, y, (
    pen.flat(oval(0, 48, 118, 18), '#140e26', 0.4) + pen.solid('M-86 18L-78 50H-64L-66 18ZM86 18L78 50H64L66 18Z', '#6a3d24', { line: 2.4, edge: 2 }) +
    pen.solid(oval(0, 4, 112, 26), '#a8663a', { line: 3, edge: 4 }) + pen.solid(oval(0, -2, 110, 24), '#c98850', { line: 0, edge: 3 }) +
    bowl(-58, -6, '#d8583c') + bowl(0, -14, '#f0b23a') + bowl(54, -4, '#6faa4a') + bowl(-10, 10, '#e8d8b0')
  ), 0, size);
};

/** The place of the feast: a round terrace in the clouds at night. */
function drawPlace(pen: Pen) {
  // The seams stand 60 apart at the back and 120 apart at the front, which lets the floor run
  // towards the viewer.
  const boards = range(15).map((i) => pen.stroke(`M${-420 + i * 60} -170L${-840 + i * 120} 790`, '#5a3420', 2.6, 0.5));
  // Measured from midway between the back corners, which is set at 410, 860. The front edge then
  // lies at 1650, just past the canvas height of 1640, so no gap shows below the floor.
  const floor = 'M-560 0C-560 -190 560 -190 560 0L620 790H-620Z';
  return sky(pen, air, WIDTH, HEIGHT) + lamp(pen, air, 634, 300, 62) + island(pen, air, 120, 520, 200, 0.55) + house(pen, 116, 516, 76, { roof: '#4a5a90', wall: '#c8b088', floors: 2 }) +
    island(pen, air, 712, 590, 180, 0.6) + pine(pen, 690, 588, 66, '#2f6a62') + cloudSea(pen, '#5a5a9c', WIDTH, 640, 300) +
    pen.at(410, 860, (
      pen.solid(floor, '#7a4a2c', { line: 4, edge: 6, paint: pen.blend(90, '#94603a', '#6a3f26', '#42261a'), inside: boards.join('') }) +
      pen.halo(0, 40, 420, '#ff9a3a', 0.5) + pen.stroke('M-520 -34C-440 -160 440 -160 520 -34', GOLD, 5, 0.55) +
      pen.flat(oval(0, 120, 300, 62), '#2a1712', 0.35)
    )) +
    table(pen, 96, 880, 0.86) + table(pen, 726, 880, 0.86) + table(pen, 60, 1120, 1.15) + table(pen, 764, 1120, 1.15) +
    lanterns(pen, -30, 420, 120, 34, 4, 0.95) + lanterns(pen, 400, 850, 120, 34, 4, 0.95) + lanterns(pen, 40, 780, 470, 36, 6, 0.62);
}

/** From clay to gold: what the pot is made of, and of what its trimming. */
const POTS = [['#a8623c', '#6a4430'], ['#5a6478', '#b08a50'], ['#b8803a', '#f0c050'], ['#e0a52c', '#e8483c']] as const;

/** The pot, 460 by 420: seen a little from above, with its soup. */
const drawPot = (step: number) => (pen: Pen) => {
  // Steps count from 1 and the table from 0. The rule lets only 1 to 4 through and the banner asks
  // for 4, which is what the assertion relies on. Steps 3 and 4 gain curled handles and a seal.
  const [tone, trim] = POTS[step - 1]!, isGrand = step > 2;
  const leg = (x: number, turn: number) => pen.at(x, 330, pen.solid('M-22 -30H22Q26 20 10 64H-12Q-26 20 -22 -30Z', dim(tone, 0.12), { line: 4, edge: 5 }), turn);
  const handle = (side: number) => pen.at(230 + side * 176, 150, (
    isGrand
      ? pen.tube(`M0 30C${side * 44} 26 ${side * 46} -54 ${side * 10} -52C${side * -16} -50 ${side * -10} -20 ${side * 10} -24`, trim, 15, 4) + pen.ball(side * 12, -26, 9, '#ff6a4a', 3)
      : pen.tube(`M-2 -18C${side * 40} -30 ${side * 40} 40 -2 30`, trim, 15, 4)
  ));
  const band = pen.stroke('M50 196Q230 270 410 196', dim(trim, 0.3), 26) + pen.stroke('M50 193Q230 267 410 193', trim, 19) + pen.stroke('M50 188Q230 262 410 188', lit(trim, 0.6), 3, 0.8);
  // The sine bends the row of studs along the band: the middle one sits at 204 + 27 = 231, where
  // the band's middle is at 230.
  const studs = range(7).map((i) => pen.ball(82 + i * 49.5, 204 + Math.sin(((i + 0.5) / 7) * Math.PI) * 27, 7.5, step > 1 ? GOLD : '#8a5a40', 2));
  const seal = isGrand
    ? pen.solid(oval(230, 288, 42), trim, { line: 3.4, edge: 4 }) + pen.words('宴', 230, 306, 50, { colour: step === 4 ? '#ffe9a0' : '#7a3a1a', line: 0 })
    : '';
  // One outline serves twice, as the filled soup and as the clip for the food, so no piece can
  // spill over the rim.
  const soup = oval(230, 116, 170, 47);
  const piece = (x: number, y: number, art: string, turn = 0) => pen.at(x, y, art, turn);
  const slice = pen.solid('M-22 0Q0 -15 22 0Q0 13 -22 0Z', '#e8907a', { line: 2, edge: 2, inside: pen.stroke('M-16 -2Q0 -10 16 0', '#fff0e0', 3) });
  const cap = pen.solid('M-18 2Q-16 -16 0 -17Q16 -16 18 2Q0 9 -18 2Z', '#c88a50', { line: 2, edge: 2 }) + pen.spark(0, -6, 6, '#fff4d8');
  const leaf = pen.solid('M-24 4Q-8 -16 24 -6Q8 14 -24 4Z', '#7ac04a', { line: 2, edge: 2, inside: pen.stroke('M-20 3Q0 -4 20 -5', '#d8f0a0', 2) });
  const ball = pen.ball(0, 0, 12, '#fff0d0', 2);
  const foods = piece(140, 118, slice, -12) + piece(196, 100, leaf) + piece(258, 96, cap) + piece(318, 112, slice, 16) + piece(180, 138, ball) + piece(286, 136, leaf, 20) + piece(234, 128, cap, -8) + piece(350, 126, ball);
  // Handles and legs come before the body, which hides where they join it. The rim must follow the
  // body, and the soup the rim, for the pot to look open from above.
  return handle(-1) + handle(1) + leg(110, 12) + leg(350, -12) + leg(230, 0) +
    pen.solid('M42 118C24 250 96 366 230 370C364 366 436 250 418 118Z', tone, {
      line: 5, edge: 9, paint: pen.blend(20, lit(tone, 0.4), tone, dim(tone, 0.25), dim(tone, 0.5)),
      inside: band + pen.flat('M60 300Q230 400 400 300V380H60Z', '#ff8a2a', 0.3),
    }) + studs.join('') + seal + pen.shine(96, 232, 12, 40, 12, 0.4) +
    pen.solid(oval(230, 114, 200, 62), trim, { line: 5, edge: 5 }) + pen.solid(oval(230, 115, 178, 51), dim(tone, 0.55), { line: 2, edge: 0 }) +
    pen.flat(soup, pen.bloom(0.5, 0.5, 0.6, '#ffb44a', '#e8702a', '#b03a1c')) + pen.clip(soup, foods + pen.stroke('M100 124Q160 150 230 148T370 120', '#ffe0a0', 3, 0.6));
};

/** The pot among lanterns, for the heads of windows. */
function drawBanner(pen: Pen) {
  // Remainders scatter the sparks without chance, so they fall alike each time: the fifth, i = 4,
  // lands at 360 + 284 % 260 = 384 and 60 + 172 % 130 = 102, with size 8.
  return sky(pen, air, 648, 252) + cloudSea(pen, '#5a5a9c', 648, 150, 120) + pen.halo(480, 170, 210, '#ff9a3a', 0.7) + lanterns(pen, -20, 668, 6, 26, 7, 0.62) +
    pen.at(352, 50, drawPot(4)(pen), 0, 0.52) + range(8).map((i) => pen.spark(360 + ((i * 71) % 260), 60 + ((i * 43) % 130), 5 + (i % 3) * 3, '#ffe9a0', 0.9)).join('');
}

/** What belongs to the feasts of guilds. */
export default [
  [/^ui2\/bg\/guild_feast\.jpg$/, (w) => sketch({ ...w, hints: {} }, WIDTH, HEIGHT, drawPlace, 1)],
  [/^feast_pot_([1-4])$/, (w) => sketch({ ...w, hints: {} }, 460, 420, drawPot(Number(w.caught[0])), 1.5)],
  [/^feast_banner$/, (w) => sketch({ ...w, hints: {} }, 648, 252, drawBanner, 1.5)],
] satisfies readonly Rule[];
