/*
 * Plays the bag window in a simulated game: a test opens it, taps parts by their names, waits for
 * `settle`, and then compares texts, the front window and the stacks in the list. What `play` is
 * given sets parts of the starting state. With nothing given, the first page holds one stack of
 * two chests and the second holds thirty fragments, and several expected values rest on that. The
 * last test needs no game, since it sorts bare records.
 */
import { expect, test } from 'vitest';
import { give } from '../../sandbox/bag/bag';
import { display } from '../../sandbox/battle/battles';
import { fightOut } from '../../sandbox/battle/skipped';
import { play } from '../../tests/kit/play';
import { ColorUtil } from '../framework/util/ColorUtil';
import { BagItemInfo } from '../records/BagItemInfo';
import { BagView } from './BagView';

const CHEST = 10031;
const GROWTH = 10091;
const TICKET = 10019;
const ARENA = 3;
type Cells = { rows: { items: BagItemInfo[] } };
/** The items and their amounts, without the empty cells. */
const stacks = ({ rows }: Cells) => rows.items.filter(({ Id }) => Id).map(({ ItemNo, Amount }) => [ItemNo, Amount]);

test('a chest that is opened from its tip shows its content, and the counts follow', async () => {
  const game = await play({});
  const { ui } = await game.open('BagView');
  // The count is of stacks, not of things: two chests in one stack make 1 of 500.
  expect([game.text('labNum'), stacks(ui.list)]).toEqual(['1/500', [[CHEST, 2]]]);
  game.row('list', 0).tap();
  await game.settle();
  expect([game.front, game.text('labName'), game.text('hasNum')]).toEqual(['TipRewardItem', '新手礼包', '2']);
  game.tap('grpBtns');
  await game.settle();
  expect(game.front).toBe('RewardView');
  expect(game.text('twContainer')).toContain('突破石');
  game.tap('backRect');
  await game.settle();
  // What was inside lies in the bag now, beside the other chest.
  expect([game.front, game.text('labNum'), stacks(ui.list)]).toEqual(['BagView', '3/500', [[100005, 10], [10001, 1], [CHEST, 1]]]);
});

test('each page shows its own things, the first one when there is no such page', async () => {
  const game = await play({});
  const view = await game.open('BagView', 2);
  const { tabs, list } = view.ui;
  expect([tabs.selectedIndex, stacks(list), game.redDot('btnMerge'), game.shows('selProp')]).toEqual([1, [[21011, 30]], true, false]);
  // Page 5 is not among the pages of the tabs, so the window falls back to tab 0.
  view.open(5);
  await game.settle();
  expect([tabs.selectedIndex, stacks(list)]).toEqual([0, [[CHEST, 2]]]);
  // Page 7 stands at index 5. A page without stacks gets no empty cells either, hence no rows at
  // all.
  view.open(7);
  await game.settle();
  expect([tabs.selectedIndex, list.rows.length]).toEqual([5, 0]);
});

test('one press merges all fragments that there are enough of', async () => {
  // At 30 a piece, 65 fragments make two and leave 5. The 25 make one and leave 5, and the three
  // are too few and stay.
  const items = [[21011, 65], [20101, 25], [21004, 3]].map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo: ItemNo!, Amount: Amount! }));
  const game = await play({ bag: { items, lastId: 3 } });
  const { list } = (await game.open('BagView', 2)).ui;
  // The first press only opens a window that lists what will come of it. The second, with that
  // window in front, does the merging.
  game.tap('btnMerge');
  await game.settle();
  expect([game.front, game.text('list')]).toEqual(['BagSynthesisPropView', '追风箭手 ×2 星辰铁']);
  game.tap('btnMerge');
  await game.settle();
  expect(stacks(list).sort()).toEqual([[20101, 5], [21004, 3], [21011, 5]]);
});

test('a full bag refuses gifts; what a week that ended meanwhile owes comes into it, and what a battle brings', async () => {
  // 500 stacks of one each fill the room exactly, and `lastId` is the highest id in use.
  const items = Array.from({ length: 500 }, (_, i) => ({ Id: i + 1, ItemNo: GROWTH, Amount: 1 }));
  const game = await play({ bag: { items, lastId: 500 }, trial: { week: 1, best: 30 } });
  await game.pass(5000);
  expect([game.front, game.world.state.bag.items.length]).toEqual(['RewardView', 501]);
  expect(() => give(game.world.player, CHEST, 1)).toThrow('212');
  const foe = { lineup: { fighters: [{ no: 5001, pos: 1, grade: 1, rare: 1 }] }, prize: [{ tagtype: 'item', no: TICKET, count: 1 }] };
  expect([fightOut(game.world.player, display(game.world.player, ARENA, foe, [])).result, game.held(TICKET)]).toEqual([1, 1]);
  // More than full is still full.
  const { labNum } = (await game.open('BagView')).ui;
  // The label is built of runs of text, so the colour is read from the first run, not from the
  // label.
  expect([labNum.text, labNum.runs[0]!.colour]).toEqual(['503/500', ColorUtil.NEW_COMMON_RED]);
});

test('the filter leaves gifts, and does so when the bag changes', async () => {
  const game = await play({});
  const { ui } = await game.open('BagView');
  const change = async (no: number) => {
    game.world.world.change(() => give(game.world.player, no, 3));
    await game.settle();
  };
  await change(10001);
  expect(stacks(ui.list)).toEqual([[10001, 3], [CHEST, 2]]);
  game.tap('btnChoose');
  await game.settle();
  // Row 1 is the filter for gifts; row 0 shows everything.
  game.row('chooseList', 1).tap();
  await game.settle();
  // 10002 is no gift and must stay out although the list is built anew; 10032 is one and must get
  // in.
  await change(10002);
  await change(10032);
  expect(stacks(ui.list)).toEqual([[10032, 3], [CHEST, 2]]);
});

// Up to a full screen nothing is added. One stack more opens a line, and five more fill that line,
// after which a whole line of empty cells still follows.
test.each([[-30, 0], [0, 0], [1, 1], [5, 2]])('with %i stacks more than the screen has cells, empty ones fill it and %i lines more', async (more, lines) => {
  const game = await play({});
  const { ui } = await game.open('BagView');
  const onScreen = Math.ceil(ui.scroll.height / 105) * 5;
  // The chests are a stack already.
  const iinfo = Array.from({ length: onScreen + more - 1 }, (_, i) => ({ Id: 100 + i, ItemNo: 10001, Amount: 1 }));
  game.world.player.push(1040, { iinfo });
  await game.settle();
  expect(ui.list.rows.length).toBe(onScreen + lines * 5);
});

test('the best things of a kind stand first', () => {
  const stack = (ItemNo: number, Streng = 0) => Object.assign(new BagItemInfo(), { ItemNo, Streng });
  // The 30021 with strength 2 comes before 30022, and the plain one after it: strength counts
  // before the item number, which only breaks ties.
  const sorted = [stack(30001), stack(10001), stack(30021), stack(10003), stack(30022), stack(30021, 2)].sort(BagView.sortFunc);
  expect(sorted.map(({ ItemNo, Streng }) => [ItemNo, Streng])).toEqual([
    [10003, 0], [10001, 0], [30021, 2], [30022, 0], [30021, 0], [30001, 0],
  ]);
});
