/*
 * Answers wishes for the pictures around buying: tab words, heaps of gems, a sold-out stamp,
 * backdrops and headlines. What a pattern captures becomes a key into a table of texts or the step
 * of a heap. The heap and the stamp are functions of the pen, so a rule can hand them straight to
 * sketch or set several heaps side by side in one picture. The backdrops are borrowed from the
 * scenes by giving the wish another name.
 */
import { GOLD, INK, WOOD } from '../colours';
import { box, oval, type Pen, range } from '../Pen';
import { type Rule, sketch, type Wish } from '../sketch';
import { words } from '../signs';
import { scene } from '../views';

/**
 * Shared by the backdrops and the rounded white sheet, so that both cover the same area.
 */
const WIDTH = 680;
const HEIGHT = 800;

const TABS: Readonly<Record<string, string>> = { rilibao: '每日礼包', zhouliao: '每周礼包', yueliao: '每月礼包' };
/**
 * Readonly because of the const assertion, so the rule spreads it into a fresh array for words. A
 * name ending in 2 takes DARK instead.
 */
const LIGHT = ['#fff9ec', '#cfc8e8', '#1b2047'] as const;
const DARK = ['#7a3a10', '#5a2c0c', '#ffe9b0'] as const;

const HEADS: Readonly<Record<string, string>> = { meishuzi1: '首充送仙子', meishuzi2: '豪华三日礼', meishuzi3: '荷风典藏礼', fubiaoti: '凌波而来 伴你同行' };

const GEMS = ['#5ac8f0', '#7ad8ff', '#6aa8f8', '#8ad0ff', '#b08af0'];

/** Where the stones of a heap lie: three in the lowest row, and so on. */
const HEAP = [[75, 112], [43, 116], [107, 116], [58, 90], [92, 90], [32, 104], [118, 104], [75, 68], [42, 84], [108, 84], [60, 56], [90, 58]] as const;

/** The more is sold the higher lies the heap; the large ones lie in a chest. */
const gems = (step: number) => (pen: Pen) => {
  // Step 5 gives 8 stones and a chest. A step without an entry falls back to 3 stones. The largest
  // count, 12, uses up HEAP, so a higher one needs more places there.
  const count = [1, 3, 4, 6, 8, 10, 12][step - 1] ?? 3, hasChest = step > 3;
  const stones = range(count).map((i) => {
    const [x, y] = HEAP[i]!;
    // A lone stone is 30 large; in a heap the sizes run 19, 21, 23 and start again. With a chest
    // each stone is raised by 20, so the first lies at 92, above the chest's top edge at 104.
    return pen.gem(x, y - (hasChest ? 20 : 0), step === 1 ? 30 : 19 + (i % 3) * 2, GEMS[(i + step) % GEMS.length]!, { sides: 6, tall: 1.15, turn: i * 9, line: 2.4 });
  });
  const chest = pen.solid(box(16, 104, 118, 46, 10), WOOD, { edge: 4, inside: pen.flat(box(16, 104, 118, 10), GOLD) }) +
    pen.solid(box(65, 110, 20, 22, 5), GOLD, { line: 2.4, edge: 2 });
  // Reversing paints the first places of HEAP last, so the lowest front stones overlap those
  // behind. The chest follows and hides what hangs below its edge.
  return pen.halo(75, 84, 74, '#bfe8ff', 0.7) + pen.flat(oval(75, 146, 60, 8), INK, 0.22) + stones.reverse().join('') + (hasChest ? chest : '') +
    pen.spark(122, 40, 12, '#ffffff') + pen.spark(26, 56, 9, '#ffffff');
};

/**
 * Drawn around 0, 0 and then moved to the middle of the 160 by 96 canvas, so the tilt turns the
 * stamp about its own centre.
 */
const soldOut = (pen: Pen) =>
  pen.at(80, 48,
    pen.stroke(box(-70, -30, 140, 60, 10), '#b8342c', 5, 0.85) + pen.stroke(box(-62, -22, 124, 44, 6), '#b8342c', 2, 0.7) +
      pen.words('已售罄', 0, 12, 34, { colour: '#b8342c', line: 0 }), -10);

/** The scene behind a hero. */
const behindHero = (place: string) => (wish: Wish) => scene({ ...wish, name: place, hints: { width: WIDTH, height: HEIGHT } });

/** Pictures about what money buys, by name. */
export default [
  [/fuli_yeqian_(rilibao|zhouliao|yueliao)([12])$/, (w) => words(w, TABS[w.caught[0]!]!, 27, [...(w.caught[1] === '2' ? DARK : LIGHT)])],
  [/^recharge_gems_7$/, (w) => sketch(w, 470, 160, (pen) => pen.at(0, 0, gems(5)(pen)) + pen.at(314, 0, gems(5)(pen)) + pen.at(150, -4, gems(7)(pen), 0, 1.06))],
  [/^recharge_gems_(\d)$/, (w) => sketch(w, 150, 160, gems(Number(w.caught[0])))],
  [/^pay_sold_out$/, (w) => sketch(w, 160, 96, soldOut)],
  [/^img_shouchong_beijing$/, behindHero('lotus_garden')],
  [/^big_pay_scene$/, behindHero('sky_harbour')],
  [/^img_shouchong_zhezhao2?$/, (w) => sketch({ ...w, hints: {} }, WIDTH, HEIGHT, (pen) => pen.flat(box(0, 0, WIDTH, HEIGHT, 26), '#ffffff'), 1)],
  [/^img_shouchong_(meishuzi\d|fubiaoti)$/, (w) => words(w, HEADS[w.caught[0]!] ?? '首充', w.caught[0] === 'fubiaoti' ? 28 : 62)],
] satisfies readonly Rule[];
