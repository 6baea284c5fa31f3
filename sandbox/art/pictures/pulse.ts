/*
 * Draws career signs, the points and tracks of a soul map, the grounds of its tabs, and the words
 * and bars that go with them. Captured parts of a name select by key or by number, and one rule
 * rewrites them so that a second kind of name can reuse careerSign. For the tabs, mapSign supplies
 * the round ground and takes the inner pattern as a function, whose gems are placed by around and
 * drawn by dots. The patterns have no anchor at the start, so a name may carry a path in front.
 */
import { type Colour, GOLD, INK } from '../colours';
import { piece } from '../frames';
import { drawCareer } from '../marks';
import { oval, type Pen, range, star } from '../Pen';
import { icon, type Rule, type Sketch, sketch, type Wish } from '../sketch';
import { words } from '../signs';

/**
 * The order sets the career numbers, index plus one, so fashi is 3. Reordering would change which
 * sign a name gets.
 */
const CAREERS = ['tanke', 'zhanshi', 'fashi', 'fuzhu'];
const SAID: Readonly<Record<string, string>> = { tanke: '坦克', zhanshi: '战士', fashi: '法师', fuzhu: '辅助' };
/**
 * Steps count from one: 1 is green, 5 is red, and a step without an entry is green too.
 */
const FILLS = ['green', 'blue', 'purple', 'gold', 'red'];

/** The sign of a career: 1 at rest, 2 chosen, 3 large in its ring of light. */
function careerSign(wish: Wish): Sketch {
  // The first capture may be a digit or a word. Number turns a word into NaN, which is falsy, so
  // its place in CAREERS is used: tanke gives 0 + 1 = 1.
  const [name = '', form = '1'] = wish.caught, career = Number(name) || CAREERS.indexOf(name) + 1;
  if (form !== '3') return icon(wish, 64, (pen) => pen.at(0, 0, drawCareer(pen, career)));
  return sketch(wish, 260, 260, (pen) => {
    const ring = (r: number, width: number, colour: Colour) => pen.stroke(oval(130, 130, r), colour, width);
    // One petal is drawn pointing up, from 92 to 124 away from the centre, and turned by 30
    // degrees each time. The remainder is 0 for petals 0, 3, 6 and 9, so gold ones stand at the
    // four quarters.
    const petals = range(12).map((i) => pen.at(130, 130, pen.solid('M0 -92C12 -102 12 -114 0 -124C-12 -114 -12 -102 0 -92Z', i % 3 ? '#8f7cff' : GOLD, { line: 2, edge: 2 }), i * 30)).join('');
    // The dark ring is 9 wide and the gold one over it 5, which leaves an edge of 2 on both sides.
    // The sign's field of 100 grows to 156, and an offset of 52 puts its middle at 130.
    return pen.halo(130, 130, 128, '#a48cff', 0.8) + petals + ring(92, 9, INK) + ring(92, 5, GOLD) + ring(82, 2, '#fff2c0') + pen.at(52, 52, drawCareer(pen, career), 0, 1.56);
  });
}

const SIZES: Readonly<Record<string, number>> = { b: 88, m: 64, s: 44 };

/** A point of a soul map, dark or lit. */
function soulPoint(wish: Wish): Sketch {
  const [size = 's', lights = '0'] = wish.caught, isLit = lights === '1', box = SIZES[size]!, r = box / 2;
  const tone: Colour = isLit ? (size === 'b' ? '#ffc83a' : size === 'm' ? '#c884ff' : '#5fc8ff') : '#5a6090';
  // The count of sides serves twice, for the cut of the gem and for the number of small stars
  // around it, so the stars match the gem.
  const rim: Colour = isLit ? GOLD : '#8a90b8', sides = size === 'b' ? 8 : 6;
  // Small points get no stars. On a large one r is 44, so each star sits 38 from the centre, close
  // to the rim at 40, and the eight are 45 degrees apart.
  return sketch(wish, box, box, (pen) =>
    pen.flat(oval(r, r, r - 1), INK, 0.9) + pen.stroke(oval(r, r, r - 4), rim, size === 's' ? 2.6 : 4) +
    (size === 's' ? '' : range(sides).map((i) => pen.at(r, r, pen.flat(star(0, 6 - r, 4, 0.5, 4), isLit ? '#fff2c0' : '#a8aed0'), (i * 360) / sides)).join('')) +
    pen.gem(r, r, r * 0.58, tone, { sides, line: 2.4 }) + (isLit ? pen.spark(r * 1.2, r * 0.76, r * 0.3) : ''));
}

/** What leads from point to point. */
const way = (isLit: boolean) => (wish: Wish) =>
  sketch(wish, 100, 16, (pen) => isLit
    ? pen.flat('M0 3H100V13H0Z', pen.blend(90, '#5fc8ff/0', '#5fc8ff/0.8', '#5fc8ff/0')) + pen.flat('M0 6.4H100V9.6H0Z', '#e8fbff')
    : pen.flat('M0 5H100V11H0Z', INK, 0.7) + pen.flat('M0 7H100V9H0Z', '#7a82b8', 0.9));

/** The ground of a soul map's tab: a circle, a lattice, a square field. */
const mapSign = (draw: (pen: Pen) => string) => (wish: Wish) =>
  icon(wish, 76, (pen) => pen.flat(oval(50, 50, 47), INK) + pen.flat(oval(50, 50, 44), pen.bloom(0.4, 0.3, 0.8, '#7f74d8', '#3f3690', '#231d5c')) + pen.stroke(oval(50, 50, 44), GOLD, 4) + draw(pen));

/**
 * The first place gets the larger, golden gem, so the centre has to lead the list.
 */
const dots = (pen: Pen, places: readonly (readonly [number, number])[]) => places.map(([x, y], i) => pen.gem(x, y, i ? 6.5 : 10, i ? '#7fd0ff' : '#ffc83a', { sides: 6, line: 1.8 })).join('');
/**
 * Angles run clockwise from the top, since y grows downwards. Four places at radius 30 turned by
 * 45 start at about 71, 29, a corner of the square drawn beneath them.
 */
const around = (count: number, r: number, turn = 0) => range(count).map((i) => {
  const angle = ((i / count) * 360 + turn) * (Math.PI / 180);
  return [50 + r * Math.sin(angle), 50 - r * Math.cos(angle)] as const;
});
const middle = [50, 50] as const;

/** What the nodes of a guild's skills lie on. */
const skillRing = (wish: Wish): Sketch =>
  sketch(wish, 520, 520, (pen) => {
    const circle = (r: number, width: number, colour: Colour) => pen.stroke(oval(260, 260, r), colour, width);
    // The rays reach from 128 to 196, between the inner circle at 126 and the inner edge of the
    // outer one at 202.
    const rays = range(12).map((i) => pen.at(260, 260, pen.flat('M-1.5 -196V-128H1.5V-196Z', '#8fb8ff', 0.5), i * 30)).join('');
    return pen.halo(260, 260, 250, '#4f6fe0', 0.5) + circle(208, 12, INK) + circle(208, 5, '#8a9cf0') + rays + circle(126, 3, GOLD);
  });

/**
 * The caller decides what counts as lit, because the two kinds of names disagree: one marks it
 * with 1, the other with 2.
 */
const careerWord = (wish: Wish, isLit: boolean) =>
  words(wish, SAID[wish.caught[0]!]!, 30, isLit ? ['#ffffff', '#ffeebc', '#6a3410'] : ['#f2f0ff', '#b8b4dc', '#1b2047']);

/** Pictures about blessings and soul maps, by name. */
export default [
  [/img_zhiye(tanke|zhanshi|fashi|fuzhu)_0(\d)$/, careerSign],
  [/icon_zmxf_zhiye_(\d)$/, (w) => careerSign({ ...w, caught: [w.caught[0]!, '3'] })],
  [/guild_skill_ring$/, skillRing],
  [/guild_skill_next$/, (w) => sketch(w, 108, 108, (pen) => pen.halo(54, 54, 54, '#ffd76a', 0.9) + pen.stroke(oval(54, 54, 46), GOLD, 4))],
  [/img_zmxf_(tanke|zhanshi|fashi|fuzhu)([12])_ysz$/, (w) => careerWord(w, w.caught[1] === '1')],
  [/lingchong_(tanke|zhanshi|fashi|fuzhu)0(\d)_ysz$/, (w) => careerWord(w, w.caught[1] === '2')],
  [/lingchong_jindutiao_(\d)$/, (w) => piece(w, `fill-${FILLS[Number(w.caught[0]) - 1] ?? 'green'}`, 240, 20)],
  [/soul_point_([bms])_(\d)$/, soulPoint],
  [/soul_track$/, way(false)],
  [/soul_link$/, way(true)],
  [/img_yuanque_/, mapSign((pen) => pen.stroke(oval(50, 50, 26), '#c9b8ff', 2.4) + dots(pen, [middle, ...around(6, 26)]))],
  [/img_lingge_/, mapSign((pen) => pen.stroke('M50 20V80M24 35L76 65M76 35L24 65', '#c9b8ff', 2.4) + dots(pen, [middle, ...around(6, 29)]))],
  [/img_fangzhen_/, mapSign((pen) => pen.stroke('M29 29H71V71H29Z M29 29L71 71M71 29L29 71', '#c9b8ff', 2.4) + dots(pen, [middle, ...around(4, 30, 45)]))],
  [/lingtu(yuanque|lingge|fangzhen)_ysz$/, (w) => words(w, { yuanque: '元阙', lingge: '灵格', fangzhen: '方阵' }[w.caught[0] as 'yuanque'], 38)],
  [/img_biaoti_lnjd(yq|lg|fz)_/, (w) => words(w, `${{ yq: '元阙', lg: '灵格', fz: '方阵' }[w.caught[0] as 'yq']}节点`, 44)],
  [/img_biaoti_lt(yq|lg|fz)sx_/, (w) => words(w, `${{ yq: '元阙', lg: '灵格', fz: '方阵' }[w.caught[0] as 'yq']}属性`, 44)],
] satisfies readonly Rule[];
