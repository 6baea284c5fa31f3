/*
 * Paints the new year feast: four tall backgrounds, a village for the head of a page, a beast,
 * three framed pictures with their cover, and wish lanterns. Each scene is a function of the pen
 * that joins its parts from back to front, so the order of the terms decides what hides what. The
 * picture helper turns such a function into a rule's drawing. Places that look scattered come from
 * multiplied counters and remainders, so they are the same at every drawing.
 */
import { dim, GOLD, lit } from '../colours';
import { formOf } from '../items/forms';
import { carved, cast, written } from '../letters';
import { box, oval, type Pen, range } from '../Pen';
import { creature, drawFigure, type Person, personOf } from '../people';
import { embed } from '../raster';
import { AIRS } from '../scenes/airs';
import { blossom, cloud, cloudSea, garland, hangingLantern, hills, house, island, lamp, pine, sky } from '../scenes/pieces';
import { drawPlace } from '../scenes/places';
import { number, type Rule, sketch, type Wish } from '../sketch';

const [WIDTH, HEIGHT] = [720, 1340] as const;
/**
 * Shared by the lake, the tree and the village. The shelf and the wall stand in a hall with
 * evening air instead.
 */
const air = AIRS.night;
const RED = '#c8322a';
const LACQUER = '#8a2a24';

/** A paper lantern that rises with a wish, 100 by 130. */
const skyLantern = (tone: string) => (pen: Pen) =>
  pen.halo(50, 66, 50, '#ffb44a', 0.7) +
  pen.solid('M24 20Q50 4 76 20Q88 54 72 96H28Q12 54 24 20Z', tone, {
    line: 2.6, edge: 3, paint: pen.bloom(0.5, 0.82, 0.85, '#fff6c4', '#ffd070', lit(tone, 0.2), tone),
    inside: pen.stroke('M38 12Q28 56 38 98M62 12Q72 56 62 98M50 8V98', dim(tone, 0.25), 1.6, 0.5),
  }) + pen.solid(oval(50, 97, 23, 6), '#7a3a20', { line: 2, edge: 1 }) + pen.flat(oval(50, 96, 15, 3.4), '#ffe27a') +
  pen.stroke('M50 103V122M43 102V116M57 102V116', '#f0b040', 2);

/** A lake at night, with lit isles behind it: here wishes rise. */
function lake(pen: Pen) {
  // The waterline. Hills, water, gleams and lights are measured from it, but the isles, leaves and
  // reeds have fixed heights and must be moved by hand.
  const shore = 900;
  const shine = range(26).map((i) => {
    // Streaks of moonlight go down in steps of 16, from 918 to 1318. The remainder makes the
    // widths uneven while i * 3 widens them towards the viewer: the first three are 34, 78 and 52.
    const y = shore + 18 + i * 16, wide = 34 + ((i * 41) % 70) + i * 3;
    // The centre wavers by up to 20 around 518, near the lamp in the sky at 540. Opacity falls
    // from 0.36 to 0.135 at the last streak, so it stays above zero; many more streaks would need
    // a smaller step.
    return pen.flat(oval(518 + ((i * 29) % 40) - 20, y, wide, 3.4), '#fff0b8', 0.36 - i * 0.009);
  }).join('');
  // Steps of 97 wrap at the width, so the ninth light starts again at x 56. Heights stay between
  // 914 and 1103, all on the water.
  const lights = range(34).map((i) => pen.flat(oval((i * 97) % WIDTH, shore + 14 + ((i * 53) % 190), 11 + (i % 4) * 7, 2.2), '#ffb04a', 0.5)).join('');
  // The stalk bends by turn at its middle and by twice that at its tip, where the head sits. With
  // x 30, turn 8 and tall 190 the head lies at x 46, y 960. A negative turn leans to the left.
  const reed = (x: number, turn: number, tall: number) => pen.at(x, HEIGHT - 190, (
    pen.stroke(`M0 60Q${turn} ${-tall / 2} ${turn * 2} ${-tall}`, '#1c2a44', 6) + pen.solid(oval(turn * 2, -tall, 7, 24), '#5a3a34', { line: 2, edge: 2 })
  ));
  // A pad with a flower on it. The five petals are one shape turned from -60 to 60 degrees in
  // steps of 30 about the flower's foot.
  const leaf = (x: number, y: number, size: number) => pen.at(x, y, (
    pen.solid('M0 0L-52 -10Q-46 -26 0 -26Q50 -26 56 -4Q46 18 0 18Q-44 18 -52 4Z', '#2f6a62', { line: 2, edge: 3 }) +
    pen.at(14, -14, pen.halo(0, 0, 60, '#ff9ac0', 0.5) + range(5).map((i) => pen.at(0, 0, pen.solid('M0 8Q-14 -10 0 -30Q14 -10 0 8Z', '#f6a8c4', { line: 1.6, edge: 2 }), (i - 2) * 30)).join(''))
  ), 0, size);
  // One size rules the whole isle: the ground is 2.2 times as wide as the house measure, 211 for a
  // size of 96, and the glow comes last so that it lies over the walls.
  const far = (x: number, y: number, size: number, roof: string) => island(pen, air, x, y, size * 2.2, 0.5) + house(pen, x, y - 4, size, { roof, wall: '#ffe0a0', floors: 2 }) + pen.halo(x, y - 30, size, '#ffb04a', 0.35);
  // The sky reaches 60 below the shore and the water begins 4 above it, so the two overlap without
  // a seam. Water is painted after hills and isles and covers what reaches below its edge; gleams,
  // pads and reeds follow on top of it.
  return sky(pen, air, WIDTH, shore + 60) + lamp(pen, air, 540, 420, 66) + cloud(pen, '#5f6cac', 420, 520, 300, 0.5) + cloud(pen, '#5f6cac', 90, 400, 220, 0.45) +
    hills(pen, '#343c78', WIDTH, shore, 190) + hills(pen, '#272d60', WIDTH, shore, 110) + far(150, 806, 96, '#b8503c') + far(330, 848, 60, '#7a5cc0') + far(604, 842, 74, '#3c8a90') +
    pen.flat(box(0, shore - 4, WIDTH, HEIGHT - shore + 4, 0), pen.blend(90, '#4a5698', '#27305f', '#141a3c')) + shine + lights +
    leaf(120, 1060, 1.1) + leaf(640, 1120, 0.9) + reed(30, 8, 190) + reed(62, 14, 140) + reed(692, -10, 210) + reed(662, -5, 150) +
    garland(pen, -30, 300, 330, 330, 4, 20, 44);
}

/** A great tree in blossom on a night of the feast; red packets hang from it. */
function packetTree(pen: Pen) {
  // The clumps of the crown as x, y and half width; their half height is 0.78 of that. Outline,
  // balls and petals all read this list, so a clump changed here changes everywhere.
  const crown = [[360, 560, 250], [150, 640, 170], [570, 630, 180], [250, 470, 170], [480, 460, 180], [110, 780, 120], [620, 780, 130], [360, 720, 220]] as const;
  // All clumps in one path, stroked before the balls are laid over it. The balls cover the lines
  // inside the crown, which leaves an outline around the whole instead of one around each clump.
  const leaves = crown.map(([x, y, r]) => oval(x, y, r, r * 0.78)).join('');
  const balls = crown.map(([x, y, r]) => pen.flat(oval(x, y, r, r * 0.78), pen.bloom(0.4, 0.26, 0.85, '#f8a0a8', '#dc5a68', '#8a2a4a'), 0.96)).join('');
  const petals = range(150).map((i) => {
    // Petals are dealt to the clumps in turn, and within a clump they follow a spiral whose square
    // root spreads them evenly. Petal 17 goes to clump 1 with place 2: turn 4.8 and distance 170 *
    // 0.2 * 1.41, about 48. The highest place is 18, which reaches 0.85 of the radius, so petals
    // stay on their clump.
    const [x, y, r] = crown[i % crown.length]!, place = Math.floor(i / crown.length), turn = place * 2.4, far = r * 0.2 * Math.sqrt(place);
    return pen.flat(oval(x + Math.cos(turn) * far, y + Math.sin(turn) * far * 0.78, 5 + (i % 3) * 2, 5 + (i % 3)), i % 4 ? '#ffd0d4' : '#fff0d0', 0.75);
  }).join('');
  // The branches run up to y 690 and end inside the crown, which is painted later and hides their
  // blunt tips.
  const trunk = pen.solid('M318 1130Q330 980 316 850L214 742L232 726L334 806L350 690H376L380 800L480 716L498 734L404 850Q392 990 414 1130Z', '#6a3c2c', { line: 4, edge: 7 });
  // The ground comes after the houses and covers their feet, and the trunk after the ground, so
  // that it stands on it. The fallen petals come after the crown but lie below it, between 1080
  // and 1199.
  return sky(pen, air, WIDTH, HEIGHT) + lamp(pen, air, 110, 380, 50) + house(pen, 90, 1070, 150, { roof: '#3c5a90', wall: '#f0c890', floors: 2 }) + house(pen, 650, 1070, 170, { roof: '#b8503c', wall: '#f0c890', floors: 2 }) +
    pen.halo(360, 700, 420, '#ff9a5a', 0.5) +
    pen.flat(`M-20 1080Q360 1020 740 1080V${HEIGHT}H-20Z`, pen.blend(90, '#6a5a74', '#3a3254', '#1d1a36')) + pen.at(360, 1130, pen.halo(0, 0, 300, '#ffb04a', 0.5), 0, [1, 0.24]) +
    trunk + pen.stroke(leaves, '#5a1a34', 7) + balls + petals +
    range(30).map((i) => pen.flat(oval((i * 113) % WIDTH, 1080 + ((i * 47) % 120), 6, 3), '#f8a0a8', 0.7)).join('') +
    hangingLantern(pen, 60, 870, 26) + hangingLantern(pen, 664, 890, 26);
}

/** A shelf of red lacquer: a wide place above, and seven smaller ones below. */
export const SHELF = { left: 30, wide: 660, cell: 156, gap: 12 } as const;
function shelf(pen: Pen) {
  // The cabinet is measured from this line, at 300 for a height of 1340, so roof, places, signs
  // and lanterns shift together when the height changes.
  const top = HEIGHT - 1040;
  // One lit niche, with its glow low down, a gold rim set 4 inside the edge and a dark board along
  // the foot. Its inner parts follow from w and h, so the wide place and the small ones share it.
  const place = (x: number, y: number, w: number, h: number) =>
    pen.solid(box(x, y, w, h, 12), '#f0b060', { line: 4, ink: '#3a1410', edge: 0, paint: pen.bloom(0.5, 0.75, 0.8, '#ffe8a8', '#e09a50', '#7a3424') }) +
    pen.stroke(box(x + 4, y + 4, w - 8, h - 8, 9), GOLD, 2.4, 0.7) + pen.flat(box(x + 6, y + h - 18, w - 12, 13, 4), '#5a1e18', 0.75);
  const row = (y: number, count: number) => range(count).map((i) => {
    // The width of a row with its gaps, needed to centre it on 360. Four places give 4 * 156 + 3 *
    // 12 = 660 and start at 30, which are the wide and left of SHELF; three give 492 and start at
    // 114. Whoever reads SHELF relies on this sum.
    const all = count * SHELF.cell + (count - 1) * SHELF.gap;
    return place(360 - all / 2 + i * (SHELF.cell + SHELF.gap), y, SHELF.cell, 196);
  }).join('');
  // The hall is drawn as a picture of its own and embedded, then darkened so that the cabinet
  // stands out. The upper place ends at 690, and the rows begin at 712 and 932, each 196 high,
  // which keeps them inside the cabinet's foot at 1166.
  return embed(pen.svg(WIDTH, HEIGHT, drawPlace(pen, 'hall', WIDTH, HEIGHT, 'evening')), [0, 0, WIDTH, HEIGHT], 1) +
    pen.flat(box(0, 0, WIDTH, HEIGHT, 0), '#2a0e18', 0.45) +
    pen.solid(`M0 ${top + 60}L40 ${top + 16}H680L720 ${top + 60}V${top + 84}H0Z`, '#3c6a70', { line: 4, edge: 6 }) +
    pen.solid(box(10, top + 74, 700, 792, 16), LACQUER, { line: 5, edge: 7, paint: pen.blend(90, '#b03a2e', LACQUER, '#5a1a1c') }) +
    pen.stroke(box(20, top + 84, 680, 772, 12), GOLD, 3, 0.8) +
    place(150, top + 104, 420, 286) + row(top + 412, 4) + row(top + 632, 3) +
    [[86, '福'], [634, '春']].map(([x, sign]) => pen.at(Number(x), top + 246, (
      pen.at(0, 0, pen.solid(box(-40, -40, 80, 80, 6), RED, { line: 3, edge: 4 }) + pen.stroke(box(-33, -33, 66, 66, 4), GOLD, 2.4), 45) + cast(pen, String(sign), 0, 0, 52)
    ))).join('') + hangingLantern(pen, 40, top + 130, 20) + hangingLantern(pen, 680, top + 130, 20);
}

/** A wall with a scroll of silk, on which a picture of 636 by 636 finds room. */
function wall(pen: Pen) {
  // A rod with a gold knob at each end. The rods are added after the silk, at 444 and 1130, and so
  // hide its upper and lower edges, which lie at 448 and 1130.
  const rod = (y: number) => pen.tube(`M22 ${y}H698`, '#7a3a22', 22, 4) + pen.ball(20, y, 17, GOLD) + pen.ball(700, y, 17, GOLD);
  // The silk is 672 wide, so a picture of 636 in its middle leaves 18 on each side. The twelve
  // faint lines run every 60, from 460 to 1120, within the silk.
  return embed(pen.svg(WIDTH, HEIGHT, drawPlace(pen, 'hall', WIDTH, HEIGHT, 'evening')), [0, 0, WIDTH, HEIGHT], 1) +
    pen.flat(box(0, 0, WIDTH, HEIGHT, 0), '#2a0e18', 0.5) + pen.halo(360, 780, 460, '#ffb04a', 0.4) +
    pen.stroke('M90 450L360 330L630 450', '#c8322a', 6) +
    pen.solid(box(24, 448, 672, 682, 4), '#f0dcae', { line: 4, edge: 5, inside: range(12).map((i) => pen.stroke(`M24 ${460 + i * 60}H696`, '#d8b878', 2, 0.5)).join('') }) +
    rod(444) + rod(1130) + hangingLantern(pen, 60, 330, 26) + hangingLantern(pen, 660, 330, 26);
}

/** A village that waits for the beast, for the head of a page. */
function village(pen: Pen) {
  // Painted from back to front, with the snow over houses and ground and a dark veil over
  // everything, strongest at its first colour and clear at its last. Shapes run past the edges,
  // such as the ground from -10 to 700, and are cut off by the clip below.
  const scene = sky(pen, air, 688, 236) + lamp(pen, air, 560, 60, 24) + hills(pen, '#343c78', 688, 172, 80) + garland(pen, 300, -6, 710, 0, 6, 13, 26) +
    house(pen, 306, 186, 92, { roof: '#b8503c', wall: '#ffd890', floors: 1 }) + house(pen, 398, 178, 70, { roof: '#3c8a90', wall: '#ffd890', floors: 2 }) +
    pine(pen, 236, 186, 62, '#2f5a62') + pen.flat('M-10 178Q200 160 700 176V246H-10Z', pen.blend(90, '#e8eefc', '#a8b4dc', '#7a88bc')) +
    pen.at(360, 192, pen.halo(0, 0, 150, '#ffb04a', 0.6), 0, [1, 0.26]) + range(40).map((i) => pen.flat(oval((i * 83) % 688, (i * 47) % 230, 1.6 + (i % 3)), '#ffffff', 0.8)).join('') +
    pen.flat(box(0, 0, 688, 236, 0), pen.blend(0, '#14163a/0.75', '#14163a/0.35/0.4', '#14163a/0'));
  // The frame is added after the clip, so that the rounded cut does not trim it.
  return pen.clip(box(0, 0, 688, 236, 16), scene) + pen.stroke(box(2, 2, 684, 232, 14), GOLD, 4);
}

/**
 * The figure is drawn at the same width and height as the box it is embedded in, so it is not
 * stretched.
 */
const figured = (person: Person, x: number, y: number, width: number, height: number) => embed(drawFigure(person, width, height), [x, y, width, height], 1.4);
/**
 * The red strip grows by 58 for each letter: four letters make it 266 high, and they stand at 74,
 * 132, 190 and 248. Its height uses text.length while the letters come from spreading the text;
 * the two agree as long as each letter is a single UTF-16 unit, as in the texts used here.
 */
const words = (pen: Pen, text: string) =>
  pen.at(552, 44, pen.solid(box(-34, -14, 68, 34 + text.length * 58, 8), RED, { line: 3, edge: 4 }) + pen.stroke(box(-27, -7, 54, 20 + text.length * 58, 5), GOLD, 2.4)) +
  [...text].map((letter, i) => written(pen, letter, 552, 74 + i * 58, 46, '#ffe9a8')).join('');

/** What the covered pictures show, 600 by 600. */
const pictures: readonly ((pen: Pen) => string)[] = [
  (pen) => embed(pen.svg(600, 600, drawPlace(pen, 'nightMarket', 600, 600, 'night')), [0, 0, 600, 600], 1) + pen.halo(280, 360, 270, '#ffb04a', 0.6) +
    figured(creature('year lion', '金狮'), 40, 120, 460, 440) + pen.at(20, 430, formOf('drum')(pen, { tone: RED, accent: GOLD, metal: GOLD, rank: 4 }), 0, 1.4) + words(pen, '金狮献瑞'),
  (pen) => sky(pen, AIRS.dawn, 600, 600) + lamp(pen, AIRS.dawn, 150, 130, 60) + island(pen, AIRS.dawn, 300, 440, 560, 0, 0.4) + blossom(pen, 90, 450, 260, '#f090a8') + blossom(pen, 500, 452, 190, '#f7a8b8') +
    cloudSea(pen, '#fff0e2', 600, 500, 140) + figured(personOf('1002'), 120, 130, 360, 400) + pen.at(26, 450, formOf('gift')(pen, { tone: RED, accent: GOLD, metal: GOLD, rank: 4 }), 0, 1.2) + words(pen, '花开富贵'),
  (pen) => sky(pen, AIRS.violet, 600, 600) + hills(pen, '#5a3a80', 600, 430, 160) + house(pen, 130, 470, 190, { roof: '#b8503c', wall: '#ffe0a0', floors: 2 }) + house(pen, 470, 470, 150, { roof: '#3c8a90', wall: '#ffe0a0' }) +
    [[90, 120, '#ff7a6a'], [300, 80, '#ffd45c'], [430, 200, '#7fd0ff']].map(([x, y, tone]) => range(14).map((i) => pen.at(Number(x), Number(y), pen.stroke('M0 -18V-62', String(tone), 4.5, 0.9) + pen.spark(0, -70, 9, '#fff6d8'), i * 25.7)).join('') + pen.halo(Number(x), Number(y), 90, String(tone), 0.5)).join('') +
    pen.flat('M-10 460Q300 430 610 460V610H-10Z', pen.blend(90, '#8a6a90', '#3a2a54')) + figured(personOf('1012'), 60, 250, 240, 300) + figured(personOf('1025'), 260, 250, 240, 300) + words(pen, '团圆守岁'),
];

/**
 * Wraps a scene of 600 by 600 and gives back a function of the same kind, so it fits into picture.
 * Scenes may paint past their edge, since they are clipped before the two frame lines go on top.
 */
const framed = (draw: (pen: Pen) => string) => (pen: Pen) =>
  pen.clip(box(0, 0, 600, 600, 10), draw(pen)) + pen.stroke(box(4, 4, 592, 592, 8), GOLD, 8) + pen.stroke(box(11, 11, 578, 578, 5), '#7a3a1c', 2);

/** Red paper with clouds of gold, 200 by 200. */
function cover(pen: Pen) {
  // One curl of cloud drawn about its own middle. Its four copies sit near the corners, clear of
  // the gold disc of radius 47 at 100, 100.
  const curl = (x: number, y: number, turn: number) => pen.at(x, y, pen.stroke('M-26 6Q-26 -14 -8 -14Q8 -14 8 0Q8 10 -2 10Q-10 10 -10 2M8 0Q14 -10 26 -4Q34 2 28 10H-26', GOLD, 3, 0.55), turn);
  return pen.solid(box(2, 2, 196, 196, 8), RED, {
    line: 2, ink: '#5a1410', edge: 4, paint: pen.blend(50, '#e04a3a', '#c4302a', '#9a2020'),
    inside: curl(40, 34, 0) + curl(160, 34, 0) + curl(40, 172, 0) + curl(160, 172, 0),
  }) + pen.stroke(box(11, 11, 178, 178, 6), GOLD, 2.4, 0.8) + pen.at(100, 100, pen.solid(oval(0, 0, 47), GOLD, { line: 3, edge: 4 }) + carved(pen, '福', 0, 0, 62, GOLD));
}

/**
 * Makes a rule's function from a size and a scene, and drops the hints of the wish before
 * sketching. Rules that pick a scene by number call the result with w at once; their patterns
 * allow only 1 to 3, which keeps the index minus one inside lists of three. The tall backgrounds
 * keep scale 1, smaller pictures ask for 1.5 or 2.
 */
const picture = (width: number, height: number, draw: (pen: Pen) => string, scale = 1) => (wish: Wish) => sketch({ ...wish, hints: {} }, width, height, draw, scale);

/** What belongs to the feasts of the new year. */
export default [
  [/^ui2\/bg\/newyear_lake\.jpg$/, picture(WIDTH, HEIGHT, lake)],
  [/^ui2\/bg\/newyear_tree\.jpg$/, picture(WIDTH, HEIGHT, packetTree)],
  [/^ui2\/bg\/newyear_shelf\.jpg$/, picture(WIDTH, HEIGHT, shelf)],
  [/^ui2\/bg\/newyear_wall\.jpg$/, picture(WIDTH, HEIGHT, wall)],
  [/(?:^|\/)newyear_village$/, picture(688, 236, village, 1.5)],
  [/^newyear_beast$/, (w) => sketch({ ...w, hints: {} }, 260, 240, () => embed(drawFigure(creature('old year', '赤狮'), 260, 240), [0, 0, 260, 240], 2), 2)],
  [/^newyear_picture_([1-3])$/, (w) => picture(600, 600, framed(pictures[number(w.caught[0]) - 1]!), 1.5)(w)],
  [/^newyear_cover$/, picture(200, 200, cover, 1.5)],
  [/^wish_lantern_([1-3])$/, (w) => picture(100, 130, skyLantern(['#e8622c', '#d8404a', '#e09a2c'][number(w.caught[0]) - 1]!), 2)(w)],
] satisfies readonly Rule[];
