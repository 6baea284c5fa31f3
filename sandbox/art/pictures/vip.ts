/*
 * Draws two things as strings of vector marks: the medal of a VIP level and a wide curtained hall.
 * The first rule reads the level out of the picture's name, and that level alone settles the
 * medal's tier, its colours, its extras and its count of gems. Both drawings are joined from
 * strings, and what is joined later is painted over what came before, so the order of the terms is
 * the order of depth.
 */
import { dim, GOLD, lit } from '../colours';
import { cast } from '../letters';
import { box, type Pen, range } from '../Pen';
import { type Rule, sketch, square } from '../sketch';

/** What a medal is made of, from the first levels to the last ones: its metal, its field, its stones. */
const TIERS = [
  { metal: '#a9a3ad', field: '#5d6a8c', stone: '#8fd0f0' },
  { metal: '#d3905a', field: '#7a4030', stone: '#7fd08a' },
  { metal: '#c9d6ea', field: '#345f9e', stone: '#6fc0ff' },
  { metal: GOLD, field: '#6a3a9c', stone: '#e08cff' },
  { metal: '#ffcf52', field: '#b8342c', stone: '#ff9a70' },
  { metal: '#ffe07a', field: '#1f2a6c', stone: '#7ff0e4' },
] as const;

/** Level 0 stands alone, then three levels to a tier. */
const tierOf = (level: number) => Math.min(TIERS.length - 1, Math.ceil(level / 3));

/** A shield with the level's number; higher tiers add leaves, wings, a crown and rays. */
const medal = (level: number) => (pen: Pen) => {
  // The step counts 0, 1, 2 within a tier: level 7 gives tier 3 and step 0, level 9 gives tier 3
  // and step 2. From level 16 on the tier stays at 5 while the steps go round again, so 16 differs
  // from 13 only in its number.
  const tier = tierOf(level), { metal, field, stone } = TIERS[tier]!, step = (level + 2) % 3;
  const feather = (turn: number, size: number) => pen.at(0, 0, pen.solid(`M0 0Q${-size * 0.55} ${-size * 0.3} ${-size} ${-size * 0.12}Q${-size * 0.62} ${size * 0.26} 0 ${size * 0.2}Z`, lit(metal, tier > 2 ? 0.5 : 0.2), { line: 1.8, edge: 1.8 }), turn);
  // A feather points to the left, so side 1 hangs at x 28 as it is, and side -1 is mirrored at x
  // 72. The tier gives the count of feathers up to four, turned by 46, 23, 0 and -23 degrees.
  const wing = (side: 1 | -1) => pen.at(50 + side * -22, 56, range(Math.min(4, tier)).map((i) => feather(46 - i * 23, 27 + tier * 1.2 - i * 1.2)).join(''), 0, [side, 1]);
  const rays = tier > 3 ? pen.halo(50, 50, 50, stone, 0.75) + range(12).map((i) => pen.at(50, 50, pen.flat('M-2.6 -20L0 -49L2.6 -20Z', lit(metal, 0.5), 0.75), i * 30)).join('') : '';
  const crown = tier < 3 ? '' : pen.solid('M33 21L28 3L40 11L50 -2L60 11L72 3L67 21Z', metal, { line: 2, edge: 2 }) + pen.gem(50, 13, 4, stone, { sides: 6, line: 1.2 }) +
    pen.ball(28.5, 3.5, 2.4, stone, 1.2) + pen.ball(71.5, 3.5, 2.4, stone, 1.2);
  const shield = 'M50 17L76 25Q80 62 50 88Q20 62 24 25Z', inner = 'M50 25L69 31Q71 59 50 79Q29 59 31 31Z';
  // One gem for the first level of a tier, three for the last, centred on x 50: step 2 puts them
  // at 37, 50 and 63, with the outer two raised by 4 to follow the shield's point.
  const pearls = range(step + 1).map((i) => pen.gem(50 + (i - step / 2) * 13, 88 - Math.abs(i - step / 2) * 4, 5, stone, { sides: 6, line: 1.6 })).join('');
  // The wings go before the shield, which hides their roots. Level 0 has step 2 but must show no
  // gems, hence the test of the level itself. Two digits get a smaller size to fit the field.
  return rays + (tier ? wing(1) + wing(-1) : '') + pen.solid(shield, metal, { line: 2.6, edge: 3 }) +
    pen.solid(inner, field, { line: 1.4, edge: 3, inside: pen.flat('M31 31L50 25V79Q29 59 31 31Z', '#ffffff', 0.12) }) +
    pen.stroke(inner, lit(metal, 0.5), 1.4) + crown + cast(pen, `${level}`, 50, 51, level > 9 ? 29 : 34, '#fff4cc', dim(field, 0.6)) + (level ? pearls : '') +
    (tier > 1 ? pen.spark(72, 30, 6, '#ffffff') : '');
};

const WIDE = 696;
const HIGH = 204;

/** A curtained hall behind the medal. */
function hall(pen: Pen): string {
  const fold = (i: number) => {
    const x = i * 42 - 8;
    return pen.flat(`M${x} 0H${x + 42}Q${x + 50} 110 ${x + 38} ${HIGH}H${x + 4}Q${x - 8} 110 ${x} 0Z`, pen.blend(0, '#3a1d5c', '#6b3a98', '#41206a'));
  };
  // Remainders scatter the sparks without chance, so the picture is the same at each drawing: i =
  // 5 lands at x 215, y 123. No x is below 200, which leaves the lit place on the left free.
  const dots = range(16).map((i) => pen.spark(200 + ((i * 97) % 470), 18 + ((i * 53) % 160), 3 + (i % 4) * 1.6, '#ffe9b0', 0.55)).join('');
  // Six of these at 116 each fill the width of 696 exactly. They begin at y -6, so their straight
  // upper edge falls outside the clip.
  const swag = (x: number) => pen.solid(`M${x} -6Q${x + 58} 46 ${x + 116} -6Z`, '#8a4ac0', { line: 2, edge: 2.4 }) + pen.stroke(`M${x} 0Q${x + 58} 50 ${x + 116} 0`, GOLD, 3.4);
  const rim = box(2, 2, WIDE - 4, HIGH - 4, 20);
  // The strokes of the rim stay outside the clip, which would otherwise cut off their outer half.
  return pen.clip(rim, range(18).map(fold).join('') + pen.flat(box(0, 0, WIDE, HIGH), pen.blend(0, '#1b1040/0.1', '#1b1040/0.55')) +
    pen.halo(98, 102, 150, '#ffd27a', 0.75) + range(10).map((i) => pen.at(98, 102, pen.flat('M-7 0L0 -210L7 0Z', '#ffe7a0', 0.13), i * 36 + 9)).join('') +
    range(6).map((i) => swag(i * 116)).join('') + dots) +
    pen.stroke(rim, '#5a2c0c', 6) + pen.stroke(rim, GOLD, 3) + pen.stroke(box(8, 8, WIDE - 16, HIGH - 16, 15), '#ffe492', 1.4, 0.6);
}

/** Pictures about VIP levels, by name. */
export default [
  [/^vip_medal_(\d+)$/, (w) => square(w, 164, (pen) => pen.at(5, 5, medal(Number(w.caught[0]))(pen), 0, 0.9))],
  [/^vip_hall$/, (w) => sketch({ ...w, hints: {} }, WIDE, HIGH, hall)],
] satisfies readonly Rule[];
