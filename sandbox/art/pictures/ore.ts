/*
 * Maps the names of pictures for a contest over pillars to the drawings that answer them. The
 * captured part of a name picks the content: a digit counts from one and is lowered by one to
 * index a table, a word goes through realmOf. Large landscapes are joined from shared scene
 * pieces, small icons place one or more pillars on their own canvas, and layer names are plain
 * words. Every drawing is a string joined with plus, so what comes later lies on top.
 */
import { dim, lit, mix } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { AIRS } from '../scenes/airs';
import { airship, birds, cloud, cloudSea, island, lamp, sky } from '../scenes/pieces';
import { pillar, type Realm, realmOf, REALMS, stand } from '../scenes/pillars';
import { words } from '../signs';
import { type Rule, sketch } from '../sketch';

/**
 * Indexed by the layer number less one, so layer 1 takes the first character and reads 一层. Four
 * characters mean that a layer must be 1 to 4.
 */
const COUNT = '一二三四';

/** Who keeps a pillar that nobody holds: a spirit of stone and light. */
const guard = (pen: Pen): string => {
  const rock = '#a59c90', moss = '#6fae5c';
  // The arms come before the body so that it covers their joints. A side of -1 or 1 mirrors an arm
  // about x = 60: its top runs from 30 out to 6, or from 90 out to 114.
  return pen.halo(60, 70, 62, '#ffe9a8', 0.55) +
    [-1, 1].map((side) => pen.solid(`M${60 + side * 30} 74L${60 + side * 54} 84L${60 + side * 52} 112L${60 + side * 36} 112Z`, dim(rock, 0.12), { line: 2.8, edge: 3 })).join('') +
    pen.solid('M28 74L40 62H80L92 74L86 116L74 132H46L34 116Z', rock, { line: 3, edge: 5, inside: pen.stroke('M40 132L48 112L42 96M86 92L74 98', dim(rock, 0.4), 2.6, 0.7) }) +
    pen.solid('M32 62L28 34L42 16H78L92 34L88 62L74 70H46Z', lit(rock, 0.12), { line: 3, edge: 4 }) +
    pen.solid('M30 30Q34 8 60 8Q86 8 90 30Q82 26 78 34Q70 24 62 33Q54 24 46 34Q40 26 30 30Z', moss, { line: 2.6, edge: 3 }) +
    [47, 73].map((x) => pen.flat(oval(x, 48, 6, 5), '#3a2c34') + pen.flat(oval(x, 48, 3.6, 3.4), '#ffd95a')).join('') +
    pen.stroke('M52 60H68', dim(rock, 0.5), 3) + pen.gem(60, 96, 11, '#f2b63c', { sides: 6, tall: 1.25, line: 2.4 });
};

// Landscapes

const AREA = { width: 720, height: 1560 } as const;

/** Islands around the pillars of an area; the middle stays free. */
function area(pen: Pen, { air: name }: Realm): string {
  const air = AIRS[name], { width, height } = AREA, { dice } = pen, colour = mix(air.cloud, air.haze, 0.35);
  // Each entry is x, y and size. The large islands keep to the edges of the 720 width; the small
  // one hangs high above the middle. The last argument drops by 0.04 for each, from 0.62 to 0.46.
  const far = [[70, 470, 190], [660, 400, 210], [30, 900, 230], [700, 860, 210], [350, 330, 140]] as const;
  // The sea of clouds comes last to cover what reaches below 1080, and 1080 + 480 is the full
  // height of 1560. Change these figures together with AREA.
  return sky(pen, air, width, height) + lamp(pen, air, 540, 236, 70) + birds(pen, 220, 300, dim(air.haze, 0.4)) +
    range(9).map(() => cloud(pen, colour, dice.between(0, width), dice.between(220, 1050), dice.between(150, 300), 0.55)).join('') +
    far.map(([x, y, size], i) => island(pen, air, x, y, size, 0.62 - i * 0.04)).join('') + airship(pen, 190, 420, 110, undefined, 0.35, air.haze) +
    cloudSea(pen, colour, width, 1080, 480);
}

/** The way up as it is seen from afar: from the evening below to the stars. It is shown almost twice as large. */
function ladder(pen: Pen, width: number, height: number): string {
  const { dice } = pen, evening = AIRS.evening, tones = ['#0d0f2a', '#1b1e4e', '#34347c', '#5b4a92', '#9a6496', '#d9897a', '#f2c08c'];
  // Stars stay in the upper 55 percent, above y = 1122 for a height of 2040, so none shine in the
  // evening glow.
  const stars = range(150).map(() => pen.flat(oval(dice.between(0, width), dice.between(0, height * 0.55), dice.between(0.5, 1.3)), '#fff8e0', dice.between(0.3, 0.9)));
  const clouds = range(34).map((i) => {
    // One cloud for each of 34 equal bands, so none of the height is left bare by chance. At 2040
    // a band is 60 high and the centres run from 30 to 2010; only the place across and the size
    // are diced.
    const y = (height / 34) * (i + 0.5);
    return cloud(pen, mix('#4a4f8e', evening.cloud, y / height), dice.between(-20, width + 20), y, dice.between(90, 210), 0.3 + (0.4 * y) / height);
  });
  return pen.flat(box(0, 0, width, height), pen.blend(90, ...tones)) + stars.join('') + pen.halo(width * 0.8, 90, 90, '#fff4c8', 0.5) +
    pen.flat(oval(width * 0.8, 90, 30), '#fff4d2') + clouds.join('') + cloudSea(pen, evening.cloud, width, height - 130, 130);
}

/** What the contest for pillars shows; the first rule that fits draws it. */
export default [
  [/^bg_sjzd_beijing2(?:\.jpg)?$/, (wish) => sketch(wish, 400, 2040, (pen) => ladder(pen, 400, 2040), 1)],
  [/^bg_sjzd_beijing([a-z]+)(?:\.jpg)?$/, (wish) => sketch(wish, AREA.width, AREA.height, (pen) => area(pen, realmOf(wish.caught[0])), 1)],
  [/^img_sjzd_layer_num_(\d)$/, (wish) => words(wish, `${COUNT[Number(wish.caught[0]) - 1]}层`, 34)],
  [/^img_sjzd_layer_(\d)_ysz$/, (wish) => words(wish, REALMS[Number(wish.caught[0]) - 1]!.name, 34)],
  [/^icon_cnegshudian_([a-z]+)$/, (wish) => sketch(wish, 96, 96, (pen) => pen.at(48, 92, pillar(pen, realmOf(wish.caught[0]).colour, 88), 0, 0.62))],
  [/^icon_sjzd_dizuo_(\d)_4$/, (wish) => sketch(wish, 200, 230, (pen) => {
    // A 1 in the name takes REALMS[0]. The number must have an entry, as destructuring undefined
    // throws.
    const { colour } = REALMS[Number(wish.caught[0]) - 1]!;
    return pen.at(100, 172, stand(pen, colour), 0, [1, 0.5]) + pen.at(100, 176, pillar(pen, colour, 112));
  })],
  [/^img_sjzd_cengshudi(2)?$/, (wish) => sketch(wish, 68, 68, (pen) => {
    // The 2 is optional in the pattern; without it the capture is falsy and the dark pair is used.
    const [body, rim] = wish.caught[0] ? ['#f2a436', '#fff2c0'] : ['#38407c', '#8d98dc'];
    return pen.solid(oval(34, 34, 29), body!, { line: 2.8, edge: 3 }) + pen.stroke(oval(34, 34, 26), rim!, 2.4);
  })],
  [/^ore_guard$/, (wish) => sketch(wish, 120, 144, (pen) => pen.at(0, 6, guard(pen)))],
  [/^ore_gate$/, (wish) => sketch(wish, 260, 240, (pen) => {
    // The fourth figure is an index into REALMS, counted from zero. With the near pillar at index
    // 3, the table needs at least four entries.
    const far = [[52, 150, 0.62, 1], [208, 146, 0.66, 2]] as const;
    return pen.halo(130, 112, 116, '#ffd98a', 0.45) + island(pen, AIRS.evening, 130, 172, 244, 0, 0.26) +
      far.map(([x, y, size, i]) => pen.at(x, y + 20, pillar(pen, REALMS[i]!.colour, 116), 0, size)).join('') +
      pen.at(130, 182, pillar(pen, REALMS[3]!.colour, 104), 0, 0.94);
  })],
] satisfies readonly Rule[];
