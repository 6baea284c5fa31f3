/*
 * Checks how groups measure themselves and place their children, through the public setters and
 * `settle`. Most tests build a small tree, settle it and compare places and sizes with numbers
 * worked out by hand. The first tables cover free children and the arrangements; the later tests
 * change a tree that is already settled and look at what moves, what is told and what is left
 * alone. The usual child is 40 by 20, so the expected numbers can be followed from that.
 */
import { expect, test } from 'vitest';
import { column, grid, row, type ArrangeOptions } from './Arrange';
import { Group } from './Group';
import { Visual } from './Visual';

/**
 * `Object.assign` goes through the setters, so width and height are set first and the given values
 * may still replace them.
 */
const box = (values: Partial<Visual> = {}): Visual => Object.assign(new Visual(), { width: 40, height: 20 }, values);

/** Where the box of a child really lies: left, top, right, bottom. */
function edges(child: Visual): number[] {
  // Two opposite corners are enough as long as the sides stay upright or level, so turns here must
  // be multiples of 90 degrees.
  const a = child.$toParent({ x: 0, y: 0 });
  const b = child.$toParent({ x: child.width, y: child.height });
  // Mirroring or turning swaps the corners, hence the least and greatest of each. Rounding drops
  // the noise of sine and cosine, and `+ 0` turns -0 into 0, which `toEqual` holds to be
  // different.
  return [Math.min(a.x, b.x), Math.min(a.y, b.y), Math.max(a.x, b.x), Math.max(a.y, b.y)].map((n) => +n.toFixed(6) + 0);
}

// Expected are left, top, right and bottom in a parent of 200 by 100. Half as large in the middle,
// the child takes 20 by 10 about 100, 50: from 90 to 110 and from 45 to 55. The stretched one
// first gets the full 200 by 100 and is scaled after that, so it covers 50 to 150. An empty text
// unsets `top`, so y stays 0.
test.each<[string, Partial<Visual>, number[]]>([
  ['where it was put', { x: 7, y: 9 }, [7, 9, 47, 29]],
  ['at the left and bottom', { left: 10, bottom: 5 }, [10, 75, 50, 95]],
  ['at the right, beyond the edge', { right: -9, y: 3 }, [169, 3, 209, 23]],
  ['in the middle', { midX: 0, midY: 10 }, [80, 50, 120, 70]],
  ['in the middle, smaller', { midX: 0, midY: 0, scale: 0.5 }, [90, 45, 110, 55]],
  ['in the middle about its own middle', { midX: 0, midY: 0, anchorX: 20, anchorY: 10, scale: 0.5 }, [90, 45, 110, 55]],
  ['mirrored at the left', { left: 10, top: 0, mirrored: true }, [10, 0, 50, 20]],
  ['upside down at the left', { left: 10, top: 0, rotation: 180 }, [10, 0, 50, 20]],
  ['on its side at the left', { left: 10, top: 0, rotation: 90 }, [10, 0, 30, 40]],
  ['stretched between two edges', { left: 10, right: 30, top: 0 }, [10, 0, 170, 20]],
  ['stretched and zooming about its middle', { left: 0, right: 0, top: 0, bottom: 0, scale: 0.5 }, [50, 25, 150, 75]],
  ['a share of the parent', { percentWidth: 50, percentHeight: 100, right: 0 }, [100, 0, 200, 100]],
  ['texts as numbers', { left: '10', top: '' as any, percentWidth: '25' as any } as any, [10, 0, 60, 20]],
])('a child lies %s', (_, values, expected) => {
  const group = new Group();
  group.width = 200;
  group.height = 100;
  const child = group.add(box(values));
  group.settle();
  expect(edges(child)).toEqual(expected);
});

// A distance from the middle counts twice, as the room must reach equally far to both sides: 40 +
// 2 * 10 = 60. Edges are simply added: 40 + 10 + 5 = 55. With scale 2 and anchor 20 the box
// reaches 40 to each side of x, so 10 + 40 = 50.
test.each<[string, Partial<Visual>, number, number]>([
  ['as it lies', { x: 10, y: 5 }, 50, 25],
  ['with its scale and anchor', { x: 10, y: 5, scale: 2, anchorX: 20 }, 50, 45],
  ['with its distance from the edges', { left: 10, right: 5, bottom: 7 }, 55, 27],
  ['with its distance from the middle', { midX: -10, midY: 0 }, 60, 20],
  ['not at all outside the layout', { inLayout: false }, 0, 0],
  ['also while it cannot be seen', { visible: false }, 40, 20],
])('a group counts a child %s', (_, values, width, height) => {
  const group = new Group();
  group.add(box(values));
  // Nothing is settled here: reading the size must be enough to have it measured.
  expect([group.width, group.height]).toEqual([width, height]);
});

/**
 * Four different sides, so that a mixed-up one shows in the sums: 1 + 130 + 3 = 134 across and 2 +
 * 20 + 4 = 26 down.
 */
const pad = { left: 1, top: 2, right: 3, bottom: 4 };

// Columns are the arrangement, the count of children, their places and the size of the group. With
// a gap of -12 each child begins 28 after the last, and three take 3 * 40 - 2 * 12 = 96. With only
// `rows` set the grid fills downwards first, so the third child opens the second column at 45.
test.each<[string, Group['arrange'], number, number[][], [number, number]]>([
  ['a row', row({ gap: 5, pad }), 3, [[1, 2], [46, 2], [91, 2]], [134, 26]],
  ['a row that overlaps', row({ gap: -12 }), 3, [[0, 0], [28, 0], [56, 0]], [96, 20]],
  ['a column', column({ gap: -5 }), 2, [[0, 0], [0, 15]], [40, 35]],
  ['an empty row', row({ gap: 5 }), 0, [], [0, 0]],
  ['a grid by columns', grid({ columns: 2, gap: 5, gapY: 8 }), 3, [[0, 0], [45, 0], [0, 28]], [85, 48]],
  ['a grid that grows sideways', grid({ rows: 2, gap: 5 }), 3, [[0, 0], [0, 25], [45, 0]], [85, 45]],
  ['a grid with wide cells', grid({ columns: 2, cellWidth: 60, alignX: 'middle' }), 2, [[10, 0], [70, 0]], [120, 20]],
  ['a grid without a width', grid(), 3, [[0, 0], [40, 0], [80, 0]], [120, 20]],
])('%s is as large as its children', (_, arrange, count, places, size) => {
  const group = new Group();
  group.arrange = arrange;
  for (let i = 0; i < count; i++) group.add(box());
  expect([group.width, group.height]).toEqual(size);
  group.settle();
  expect(group.$children.map((child) => [child.x, child.y])).toEqual(places);
  // Placing the children must not alter the size read before it, and what they reach to must agree
  // with it.
  expect([group.width, group.height, group.contentWidth, group.contentHeight]).toEqual([...size, ...size]);
});

// Three children in a row leave 200 - 120 = 80 spare, so the middle one of the alignments starts
// at 40. The last two rows lie on either side of a limit: with gap 40 exactly three columns fill
// 200, with gap 41 they would need 202, so only two fit.
test.each<[string, Group['arrange'], number[][]]>([
  ['a row', row({ alignX: 'middle', alignY: 'end' }), [[35, 80], [75, 80], [115, 80]].map(([x, y]) => [x! + 5, y!])],
  ['a column', column({ alignX: 'end', alignY: 'middle' }), [[160, 20], [160, 40], [160, 60]]],
  ['a grid', grid({ alignX: 'middle', columns: 2 }), [[60, 0], [100, 0], [60, 20]]],
  ['as many columns as fit', grid({ gap: 40 }), [[0, 0], [80, 0], [160, 0]]],
  ['as few columns as fit', grid({ gap: 41 }), [[0, 0], [81, 0], [0, 61]]],
])('%s in a larger box', (_, arrange, places) => {
  const group = new Group();
  group.width = 200;
  group.height = 100;
  group.arrange = arrange;
  for (let i = 0; i < 3; i++) group.add(box());
  group.settle();
  expect(group.$children.map((child) => [child.x, child.y])).toEqual(places);
});

test('an arrangement changes while it lives, and a child leaves its layout', () => {
  const group = new Group();
  const children = [1, 2, 3].map(() => group.add(box()));
  // `line` is the arrangement itself, so a later change to its gap has to reach the group that
  // uses it.
  const line = (group.arrange = row({ gap: 10 }));
  const places = () => (group.settle(), children.map((child) => child.x));
  expect(places()).toEqual([0, 50, 100]);
  line.gap = 0;
  expect(places()).toEqual([0, 40, 80]);
  // The child left out keeps its old x of 0, while the others close up as if it were not there.
  children[0]!.inLayout = false;
  expect(places()).toEqual([0, 0, 40]);
  // Without an arrangement the children keep their last places, and the old row must have no more
  // hold on them: its new gap moves nothing, only the x set by hand counts.
  group.arrange = null;
  line.gap = 30;
  children[1]!.x = 5;
  expect(places()).toEqual([0, 5, 40]);
});

/** A text of a hundred letters, ten wide and ten high. */
class Text extends Visual {
  measured = 0;
  letters = 100;
  override $measure() {
    this.measured++;
    // No width, NaN or 0, means one endless line; the division then gives 0 lines, and `|| 10`
    // makes that one line high. At a width of 200 there are 20 letters to a line, so 5 lines and a
    // height of 50.
    const width = this.$boxWidth || Infinity;
    this.$measuredWidth = this.letters * 10;
    this.$measuredHeight = Math.ceil(this.letters / Math.floor(width / 10)) * 10 || 10;
  }
}

test('a wrapping text and all around it settle at once', () => {
  const window = new Group();
  window.width = 220;
  window.height = 800;
  const list = window.add(new Group());
  list.arrange = column();
  list.percentWidth = 100;
  const item = list.add(new Group());
  item.percentWidth = 100;
  const text = item.add(Object.assign(new Text(), { left: 10, right: 10 }));
  const next = list.add(box());
  const below = window.add(box({ left: 0, bottom: 0 }));
  window.settle();
  // The width goes down the tree and the height comes back up: 220 less 10 on each side leaves 200
  // for the text, its 50 push `next` to 50, and the list becomes 50 + 20 = 70 high.
  expect([text.width, text.height, item.height, next.y, list.height, below.y]).toEqual([200, 50, 50, 50, 70, 780]);
  text.letters = 10;
  text.$askMeasure();
  window.settle();
  expect([item.height, next.y]).toEqual([10, 10]);
  // One `settle` must leave none of these flags standing.
  expect(window.$unplaced || window.$unsettled || window.$uncommitted).toBe(false);
});

test('a group without a width grows and shrinks with a stretched text', () => {
  const outer = new Group();
  outer.width = 2000;
  const button = outer.add(new Group());
  button.midX = 0;
  const plate = button.add(Object.assign(new Visual(), { left: 0, right: 0, top: 0, bottom: 0 }));
  const text = button.add(Object.assign(new Text(), { left: 20, right: 20, letters: 4 }));
  const widths = () => (outer.settle(), [button.width, plate.width, text.width, button.x]);
  // The text wants 40 and its edges add 20 each, so the button is 80 wide and begins at 1000 - 40
  // = 960. The plate wants nothing of its own and only follows.
  expect(widths()).toEqual([80, 80, 40, 960]);
  text.letters = 10;
  text.$askMeasure();
  expect(widths()).toEqual([140, 140, 100, 930]);
  text.letters = 4;
  text.$askMeasure();
  // Shrinking works only because a group measures the wanted width of a stretched child, not the
  // width it was last given.
  expect(widths()).toEqual([80, 80, 40, 960]);
});

test('what has a fixed size does not disturb its parents, and moving in it costs nothing', () => {
  let placed = 0;
  class Counted extends Group {
    override $placeChildren() {
      placed++;
      super.$placeChildren();
    }
  }
  const outer = new Counted();
  const inner = outer.add(new Counted());
  inner.left = 0;
  inner.width = 100;
  inner.height = 100;
  const text = inner.add(new Text());
  const children = Array.from({ length: 10 }, () => inner.add(box()));
  outer.settle();
  expect(inner.contentWidth).toBe(1000);
  // The first settling has placed children, so the count starts again here.
  placed = 0;
  for (const child of children) child.x += 5;
  text.letters = 5;
  text.$askMeasure();
  outer.settle();
  expect(placed).toBe(0);
  // The content is still kept up to date: the boxes now reach to 45, the five letters to 50.
  expect(inner.contentWidth).toBe(50);
});

test('sizes that chase each other do not hang the frame', () => {
  const group = new Group();
  // Each resize asks for another one, so `settle` has to give up after a limited number of rounds.
  group.on('resize', () => (group.width += 1));
  group.width = 10;
  group.settle();
  expect(group.width).toBeGreaterThan(10);
  expect(group.width).toBeLessThan(100);
});

test('a group tells when its box or its content has another size', () => {
  const outer = new Group();
  outer.width = 300;
  outer.height = 300;
  const group = outer.add(new Group());
  group.percentWidth = 100;
  const heard: string[] = [];
  group.on('resize', () => heard.push(`box ${group.width} ${group.height}`));
  group.on('contentResize', () => heard.push(`content ${group.contentWidth} ${group.contentHeight}`));
  const child = group.add(box());
  outer.settle();
  child.x = 10;
  outer.settle();
  outer.width = 200;
  outer.settle();
  // Settling again with nothing changed must add no event.
  outer.settle();
  // The box is told before the content. Moving the child by 10 alters only the content, as the
  // width of the box comes from the parent.
  expect(heard).toEqual(['box 300 20', 'content 40 20', 'content 50 20', 'box 200 20']);
});

test('one object settles in the middle of a tree that waits', () => {
  const outer = new Group();
  outer.width = 300;
  const view = outer.add(new Group());
  view.percentWidth = 100;
  const child = view.add(box({ right: 0 }));
  // Only the inner group is settled, yet it needs the 300 from its parent first: 300 - 40 = 260.
  view.settle();
  expect(child.x).toBe(260);
});

test('options are those of the arrangement', () => {
  const options: ArrangeOptions = { gap: 3, pad: 4, alignY: 'end' };
  // One gap serves both directions, and a single number for `pad` goes to all four sides.
  expect(row(options)).toMatchObject({ gap: 3, gapY: 3, alignY: 'end', pad: { left: 4, top: 4, right: 4, bottom: 4 } });
});
