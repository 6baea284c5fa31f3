/*
 * Plays through the item tip in a simulated game: open it for a stack in the bag, press its
 * button, then compare the front window, the messages sent and the amounts left. The cases cover
 * seeing without owning, merging fragments, a full hero bag and items used in steps.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { BagModel } from '../BagModel';
import { TipWin } from '../TipWin';

const FRAGMENT = 21011;
/**
 * Ids run from 1 in the order given, so each stack has the truthy Id that the use button asks for.
 */
const withItems = (...items: [no: number, amount: number][]) =>
  play({ bag: { items: items.map(([ItemNo, Amount], i) => ({ Id: i + 1, ItemNo, Amount })), lastId: 9 } });

async function show(game: Game, no: number) {
  TipWin.showItemTips(BagModel.ins().getBagInfoByItemNo(no)[0]!);
  await game.settle();
}

async function press(game: Game, name: string) {
  game.part('grpBtns').parent.getBtn(name).raise('tap', undefined);
  await game.settle();
}

test('what the player only sees can not be used', async () => {
  // Shown by number, the item brings no owned record and so no buttons, though the bag holds two
  // of it; shown by its bag record, it can be used.
  const game = await withItems([10041, 2]);
  TipWin.showItemTipsByNo(10041);
  await game.settle();
  expect(game.shows('grpBtns')).toBe(false);
  await show(game, 10041);
  expect(game.text('grpBtns')).toBe('使 用');
});

test('fragments for one hero become him at once, he presents himself, and the other rewards wait for that', async () => {
  const game = await withItems([FRAGMENT, 30]);
  const before = HeroModel.ins().heroes.length;
  await show(game, FRAGMENT);
  await press(game, 'menu_use_item');
  expect([game.front, game.text('lblName'), HeroModel.ins().heroes.length]).toEqual(['HeroCardView', '追风箭手', before + 1]);
  await game.pass(400);
  game.tap('lblName');
  await game.settle();
  expect([game.front, BagModel.ins().getItemNum(FRAGMENT)]).toEqual(['RewardView', 0]);
});

test('for more heroes he is asked how many; for too few he reads so', async () => {
  // One hero takes 30 fragments, so 95 allow three. One step down leaves two: 60 are sent as used
  // and 35 stay.
  const game = await withItems([FRAGMENT, 95], [21004, 7]);
  await show(game, FRAGMENT);
  await press(game, 'menu_use_item');
  expect([game.front, game.text('labCount')]).toEqual(['BaseItemDetailsPopView2', '3/3']);
  game.tap('reduceOne');
  game.tap('btnUse');
  await game.settle();
  expect([game.sent(47), BagModel.ins().getItemNum(FRAGMENT)]).toEqual([[{ itemno: FRAGMENT, use_cnt: 60 }], 35]);
  for (const window of ['HeroCardView', 'RewardView'] as const) Vclose(window);
  await show(game, 21004);
  await press(game, 'menu_use_item');
  expect([game.text('labPieces'), game.part('btnUse').enabled, game.shows('btnSource')]).toEqual(['0 / 7', false, true]);
});

test('without a place for the hero nothing is sent', async () => {
  // The amount is enough for exactly one hero, so it is the lack of room that stops the merge
  // before message 47.
  const game = await play({ bag: { items: [{ Id: 1, ItemNo: FRAGMENT, Amount: 30 }] }, role: { numbers: { HeroGridCnt: 5 } } });
  await show(game, FRAGMENT);
  await press(game, 'menu_use_item');
  expect([game.front, game.sent(47)]).toEqual(['ConfirmWin', []]);
});

test.each([
  [[1, 1, 3], [3]],
  [[1, 2, 3], [2]],
  [[1, 2], []],
])('of the steps %j these are used: %j', async (states, steps) => {
  const game = await withItems([10001, 1]);
  // Goods need CanUse of at least 1 for their use button. The tables outlive a single case, which
  // is why both changes are undone at the end.
  Conf.ItemData[10001]!.CanUse = 1;
  Object.assign(Conf.MultipleItemInfo, { 10001: { NeedType: 1, UseCnt: [{ NeedVal: 30 }, { NeedVal: 50 }] } });
  const [stack] = BagModel.ins().getBagInfoByItemNo(10001);
  stack!.Multiple = { can_item_info: states.map((get_state) => ({ get_state })) } as never;
  await show(game, 10001);
  await press(game, 'menu_use_item');
  // The number sent is the count of taken steps before the ready one, plus one: 1, 1, 3 sends 3,
  // and 1, 2, 3 sends 2. With 1, 2 nothing is ready, so the text of the second row, level 50, is
  // told.
  expect(game.sent(2044).map(({ cnt_no }) => cnt_no)).toEqual(steps);
  expect(game.told.includes('等级50级可使用')).toBe(!steps.length);
  Object.assign(Conf.MultipleItemInfo, { 10001: undefined });
  delete Conf.ItemData[10001]!.CanUse;
});
