/*
 * Makes the loose parts of the title screen, each picture on its own so that the screen can place
 * and move it. A table gives every name a width, a height, a painter and sometimes a scale; the
 * lookup at the end takes the entry and hands it to `sketch`. The painters use fixed numbers
 * inside their own box, so a size in the table and the numbers in its painter must change
 * together. Islands and clouds take their tones from one shared evening air, which lets them fit
 * when laid over each other.
 */
import { type Colour, dim, GOLD, lit, mix } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { figureOf } from '../figures/figures';
import { drawHead } from '../people';
import { embed } from '../raster';
import { type Sketch, sketch, type Wish } from '../sketch';
import { AIRS } from './airs';
import { airship, blossom, cloud, fall, garland, house, island, lamp, pine, sky } from './pieces';

const air = AIRS.evening;

/** The evening without anything in it: the islands and clouds before it move. */
function evening(pen: Pen, w: number, h: number) {
  // Places are shares of the picture and sizes are plain units: in 720 by 1560 the first isle lies
  // at 115, 624 and is 86 wide. The group fades each house as a whole.
  const far = [[0.16, 0.4, 86], [0.62, 0.36, 64], [0.9, 0.43, 96], [0.4, 0.45, 54]].map(([x, y, size]) =>
    island(pen, air, w * x!, h * y!, size!, 0.72) +
    `<g opacity="0.6">${house(pen, w * x!, h * y! - 3, size! * 0.36, { roof: mix('#3f8088', air.haze, 0.6), wall: mix('#f6e3bd', air.haze, 0.5), pillar: mix('#a8443a', air.haze, 0.6), floors: 2 })}</g>`);
  // The veils step down from 0.2 to 0.5 of the height, and their middles may lie slightly outside
  // so that some are cut by the edge.
  const veils = range(7).map((i) =>
    cloud(pen, mix(air.cloud, air.haze, 0.55), w * pen.dice.between(-0.05, 1.05), h * (0.2 + i * 0.05), pen.dice.between(160, 320), 0.45));
  // The warm light over the lower half comes last and begins fully clear at the middle, so it
  // tints the isles without a visible line.
  return sky(pen, air, w, h) + lamp(pen, air, w * 0.76, h * 0.165, 84) + veils.join('') + far.join('') +
    pen.flat(box(0, h * 0.5, w, h * 0.5), pen.blend(90, '#f6c49a/0', '#ffd9a8/0.55'));
}

/** The island of the great hall, with its lanterns lit. */
function hallIsle(pen: Pen) {
  // Everything hangs on this one point. 330 is half the width of the piece, so the island of 620
  // leaves 20 free at each side, and the side houses stand 182 to the left and right.
  const [x, y] = [330, 400];
  // The waterfall is joined before the island, so the rock covers it where they overlap.
  return fall(pen, x + 172, y + 6, 34, 260) + island(pen, air, x, y, 620, 0, 0.4) +
    house(pen, x - 182, y - 10, 92, { roof: '#c2573a' }) + house(pen, x + 182, y - 10, 92, { roof: '#c2573a' }) +
    house(pen, x, y - 14, 226, { roof: '#3c8a90', floors: 3, wide: 0.42 }) +
    blossom(pen, x - 118, y + 4, 100, '#f490a8') + blossom(pen, x + 122, y + 6, 92, '#f7a8b8') +
    pine(pen, x - 256, y, 92, '#4a9a6a') + pine(pen, x + 258, y, 84, '#3f8a6a') +
    garland(pen, x - 236, y - 104, x - 62, y - 136, 4, 13, 22) + garland(pen, x + 62, y - 136, x + 236, y - 104, 4, 13, 22);
}

/**
 * The painter of the tree is handed in: pine and blossom take the same arguments, so either can
 * stand at the same place.
 */
const smallIsle = (pen: Pen, roof: Colour, floors: number, tree: typeof pine, leaf: Colour) =>
  island(pen, air, 130, 190, 230, 0.12) + house(pen, 142, 184, 76, { roof, floors }) + tree(pen, 66, 190, 72, leaf);

/** A lantern of paper that rises with its flame. */
function skyLantern(pen: Pen) {
  const paper = 'M-25 -34Q0 -46 25 -34Q34 -4 20 30Q0 36 -20 30Q-34 -4 -25 -34Z';
  // The middle is at 60, 62 of a box of 120 by 124. The halo of 58 just fits: it ends at 122, and
  // a larger one would be cut off.
  return pen.at(60, 62, pen.halo(0, 2, 58, '#ffb24a', 0.75) +
    pen.flat(paper, pen.bloom(0.5, 0.86, 0.95, '#fffbd8', '#ffd873', '#f7924a', '#c9553c')) +
    pen.stroke('M0 -42V33M-13 -40Q-19 -6 -11 32M13 -40Q19 -6 11 32', '#a8442c', 1.4, 0.45) +
    pen.stroke('M-20 30Q0 37 20 30', '#7a3a24', 2.6, 0.8) + pen.flat(oval(0, 26, 9, 6), '#fffdf0', 0.95));
}

const petal = (pen: Pen) =>
  pen.at(16, 16, pen.flat('M0 -12Q10 -6 6 6Q0 12 -6 6Q-10 -6 0 -12Z', pen.blend(70, '#ffe6ec', '#f58aa6')) + pen.stroke('M0 -8V6', '#f07a98', 1.2, 0.5));

/** One letter of the title: gold with a bright upper half, in a rim of gold and of night. */
function letter(pen: Pen, text: string, x: number, y: number, size: number, turn: number) {
  // The text is put together here as markup and not by `pen.words`, so the mark on the pen has to
  // be set by hand.
  pen.written = true;
  // A `line` of 0 leaves the stroke out. A stroke lies half inside the letter, so only half its
  // width shows as a rim.
  const write = (paint: string, line = 0, dy = 0) =>
    `<text x="0" y="${dy}" font-family="Noto Sans SC" font-weight="900" font-size="${size}" text-anchor="middle" fill="${paint}"` +
    `${line ? ` stroke="${paint}" stroke-width="${line}" stroke-linejoin="round"` : ''}>${text}</text>`;
  // The short way from 0.42 to 0.56 between pale and deep gold is what looks like an edge in
  // polished metal.
  const face = pen.blend(90, '#fffdf0/1/0.1', '#ffeaa0/1/0.42', '#ffc23f/1/0.56', '#f08a2c/1/0.9');
  // The strokes go from broad to narrow, each leaving a rim of the one below. At size 158 the
  // night reaches 15.8 beyond the letter, the gold 9.9 and the dark red 5.9; another order would
  // hide the narrow ones. The first copy lies 7.9 lower and serves as a shadow.
  return pen.at(x, y,
    write('#1c1440', size * 0.2, size * 0.05) + write('#1c1440', size * 0.2) +
    write(pen.blend(90, '#ffe9a6', '#c9762c'), size * 0.125) + write('#5a1f18', size * 0.075) + write('#5a1f18', size * 0.03, size * 0.035) + write(face), turn);
}

const curl = (pen: Pen, x: number, y: number, size: number, flip = 1) => {
  const d = 'M-70 12Q-64 -10 -40 -8Q-36 -32 -10 -28Q10 -44 30 -26Q46 -30 52 -14Q72 -14 74 4Q74 14 60 14H-60Q-70 14 -70 12Z';
  // The shape is filled a second time to cover the inner half of the dark stroke, so only a fine
  // rim outside is left. A `flip` of -1 mirrors the curl.
  return pen.at(x, y,
    pen.flat(d, pen.blend(90, '#ffffff', '#dfe6ff', '#9aa6e0')) + pen.stroke(d, '#1c1440', 5) + pen.flat(d, pen.blend(90, '#ffffff', '#e4eaff', '#a9b4ea')) +
    pen.stroke('M-34 4Q-40 -8 -28 -12Q-16 -14 -16 -4Q-17 3 -24 1M14 4Q6 -12 22 -16Q36 -17 35 -5Q34 3 26 1', '#7280c8', 3.2), 0, [size * flip, size]);
};

/** The name of the game. */
function name(pen: Pen) {
  const ribbon = 'M150 262L190 250Q310 268 430 250L470 262L452 280L470 300Q310 318 150 300L168 280Z';
  // The halo of 160 is stretched by 1.92 to 307 each way, which just fits the width of 620. The
  // small curl follows the letters and covers their feet, and the ribbon follows the curl.
  return pen.at(310, 162, pen.halo(0, 0, 160, '#ffd98a', 0.42), 0, [1.92, 1]) +
    pen.at(0, 0, airship(pen, 472, 66, 128, ['#a8542e', '#fff0cc'])) +
    curl(pen, 88, 206, 0.95) + curl(pen, 540, 214, 0.9, -1) +
    letter(pen, '云', 112, 196, 158, -5) + letter(pen, '海', 252, 182, 164, -1) + letter(pen, '群', 388, 204, 138, 2) + letter(pen, '岛', 514, 212, 138, 5) +
    curl(pen, 314, 244, 0.52) +
    pen.solid(ribbon, '#b8372f', { line: 3.4, ink: '#1c1440', edge: 3, paint: pen.blend(0, '#8a1f24', '#d8483a', '#e8583f', '#d8483a', '#8a1f24') }) +
    pen.stroke('M186 260Q310 276 434 260M186 293Q310 309 434 293', GOLD, 2.4) +
    pen.words('SKY ISLES', 311, 294, 25, { colour: '#fff0c0', ink: '#6a1418', line: 2, spaced: 7 }) +
    pen.spark(70, 78, 20) + pen.spark(338, 50, 13) + pen.spark(582, 128, 17) + pen.spark(196, 62, 9);
}

/** A round stage of stone for one who is looked at. */
function dais(pen: Pen) {
  // The outline runs along the back of the upper oval, down the side and along the front of the
  // lower one. The lighter oval is then laid on as the top face.
  const rim = (y: number, rx: number, ry: number, h: number, colour: Colour) =>
    pen.solid(`M${210 - rx} ${y}A${rx} ${ry} 0 0 1 ${210 + rx} ${y}V${y + h}A${rx} ${ry} 0 0 1 ${210 - rx} ${y + h}Z`, colour, { line: 3, edge: 3 }) +
    pen.flat(oval(210, y, rx, ry), pen.blend(90, lit(colour, 0.2), lit(colour, 0.55)));
  // The broad step goes first so that the smaller one stands on it. The sparks sit 30 degrees
  // apart, on an oval of 135 by 33 between the two gold lines.
  return rim(78, 196, 50, 26, '#6a5a8c') + rim(62, 164, 42, 14, '#8a76a8') +
    pen.stroke(oval(210, 62, 142, 35), GOLD, 4) + pen.stroke(oval(210, 62, 128, 31), dim(GOLD, 0.3), 1.6) +
    range(12).map((i) => pen.spark(210 + Math.cos((i / 12) * 6.283) * 135, 62 + Math.sin((i / 12) * 6.283) * 33, 5, '#fff2b8')).join('');
}

/** Light that falls on somebody from above. */
const beam = (pen: Pen) =>
  pen.flat('M120 0H300L400 560Q210 620 20 560Z', pen.blend(90, '#fff4c8/0', '#fff0b8/0.34', '#ffe9a0/0')) + pen.halo(210, 556, 190, '#ffe9a0', 0.3);

/** How busy a server is: a lamp in its colour. */
const state = (colour: Colour) => (pen: Pen) => pen.halo(18, 18, 18, colour, 0.7) + pen.ball(18, 18, 9, colour, 2);

/** From which age the game is for. */
const ageMark = (pen: Pen) =>
  pen.solid(box(3, 3, 78, 96, 12), '#f4f7ff', { line: 2.4, ink: '#1c3a78', edge: 2, inside: pen.flat(box(0, 66, 90, 40), '#2f6fd0') }) +
  pen.words('12+', 42, 52, 36, { colour: '#2f6fd0', line: 0 }) + pen.words('适龄提示', 42, 89, 17, { line: 0 });

/** One of the two who can be played, in a round frame; the chosen one shines. */
const medal = (name: string, chosen: boolean) => (pen: Pen) => {
  const person = { figure: figureOf(name), head: [3, -110, 110], colour: '#5a78c8' } as const;
  const ring = chosen ? GOLD : '#8a92c4';
  // The head is embedded as a square of 116, wider than the round window, so the clip trims its
  // corners. The ground is 2 larger than the clip, which keeps a gap from showing at its rim.
  const face = pen.clip(oval(70, 70, 54), pen.flat(oval(70, 70, 56), pen.blend(90, chosen ? '#7a86e0' : '#4a5088', '#2b3160')) +
    embed(drawHead(person, 116, 116), [12, 18, 116, 116], 2));
  // The face lies over the ring's filled middle. What is not chosen gets a dark veil last, over
  // the face and the inner line but not the ring.
  return (chosen ? pen.halo(70, 70, 70, '#ffd873', 0.9) : '') + pen.solid(oval(70, 70, 60), ring, { line: 3, edge: 4 }) + face +
    pen.stroke(oval(70, 70, 54), dim(ring, 0.5), 2.4) + (chosen ? '' : pen.flat(oval(70, 70, 54), '#1b2047', 0.42));
};

type Piece = readonly [width: number, height: number, draw: (pen: Pen) => string, scale?: number];

/** One bank of the sea of clouds, light above and warm below. */
function bank(pen: Pen, colour: Colour) {
  const [width, top] = [960, 74];
  let d = `M-40 ${top}`;
  // `x` keeps count of where the path has got to. Each puff is an arc of `w` and a small one of
  // 0.22 `w`, so a `w` of 100 moves on by 122, and the loop ends only past the right edge.
  for (let x = -40; x < width + 40; ) {
    const w = pen.dice.between(84, 178);
    // A radius must be at least half the span of its arc; 0.54 is barely more, which gives nearly
    // a half circle.
    const r = w * 0.54;
    const step = pen.dice.between(-14, 14);
    // The small arc takes back the `step` of the large one, so the bank returns to the same height
    // after every puff and can't drift up or down.
    d += `a${r} ${r} 0 0 1 ${w} ${step}a${w * 0.2} ${w * 0.2} 0 0 1 ${w * 0.22} ${-step}`;
    x += w * 1.22;
  }
  // The path closes 40 below the box and 40 left of it, so the pale outline shows only along the
  // puffs.
  d += 'V460H-40Z';
  return pen.flat(d, pen.blend(90, lit(colour, 0.75), colour, mix(colour, '#f0a08c', 0.35))) + pen.stroke(d, '#fffaf0', 3, 0.5);
}

/**
 * The three tints repeat, so the fourth cloud has the same one as the first.
 */
const tint = (i: number) => mix(air.cloud, ['#ffffff', air.haze, '#ffe0c8'][i % 3]!, 0.25);

/** What the login and the screens around it are made of. */
const pieces: Record<string, Piece> = {
  sky: [720, 1560, (pen) => evening(pen, 720, 1560), 1],
  hall: [660, 690, hallIsle, 1.5],
  'isle-left': [260, 330, (pen) => smallIsle(pen, '#b8503c', 2, pine, '#4a8f6a'), 1.5],
  'isle-right': [260, 330, (pen) => smallIsle(pen, '#7a5cc0', 3, blossom, '#f090a8'), 1.5],
  ship: [250, 180, (pen) => airship(pen, 122, 122, 226), 1.5],
  lantern: [120, 124, skyLantern],
  petal: [32, 32, petal],
  name: [620, 326, name, 2],
  glow: [420, 300, (pen) => pen.at(210, 150, pen.halo(0, 0, 150, '#ffc46a', 0.62), 0, [1.38, 1]), 0.5],
  shade: [720, 360, (pen) => pen.flat(box(0, 0, 720, 360), pen.blend(90, '#3a1f4a/0', '#3a1f4a/0.34/0.5', '#2a1840/0.78')), 0.5],
  age: [84, 102, ageMark],
  // Beside a notch and under a home bar.
  top_btm: [720, 120, (pen) => pen.flat(box(0, 0, 720, 120), '#1b2047'), 1],
  fu1: [36, 36, state('#ffae3a')],
  fu2: [36, 36, state('#58dd3a')],
  fu3: [36, 36, state('#9a9cb0')],
  xingbie_12: [140, 140, medal('role1', false)],
  xingbie_1: [140, 140, medal('role1', true)],
  xingbie_22: [140, 140, medal('role0', false)],
  xingbie_2: [140, 140, medal('role0', true)],
  dais: [420, 160, dais, 1.5],
  beam: [420, 620, beam, 1],
  ...Object.fromEntries(['#ffd24a', '#ff7a9a', '#7ad0ff', '#8cf08a', '#c99aff'].map((colour, i) =>
    [`spark${i}`, [64, 64, (pen: Pen) => pen.halo(32, 32, 30, colour, 0.9) + pen.spark(32, 32, 22, lit(colour, 0.55))] as const])),
  ...Object.fromEntries(range(4).map((i) => [`cloud${i}`, [360, 150, (pen: Pen) => cloud(pen, tint(i), 180, 108, 310, 0.92), 1] as const])),
  ...Object.fromEntries(range(3).map((i) => [`sea${i}`, [960, 420, (pen: Pen) => bank(pen, ['#e2b0b4', '#f2c4b0', '#fbdcc0'][i]!), 1] as const])),
};

/** A piece of the title by its name, null where there is none. */
export function titlePiece(wish: Wish): Sketch | null {
  // An empty name also means the sky, hence `||` and not `??`.
  const piece = wish.caught[0] || 'sky';
  // Only the table's own keys count. A name that every object inherits, such as `constructor`,
  // gives null as well, and the lookup below can rely on an entry.
  if (!Object.hasOwn(pieces, piece)) return null;
  // Entries without a scale, such as the lantern and the petal, are made at 2.
  const [width, height, draw, scale = 2] = pieces[piece]!;
  return sketch(wish, width, height, draw, scale);
}
