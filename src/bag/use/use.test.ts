/*
 * Plays the use windows in a test game from tap to server answer. Each test starts its own game
 * with a chosen bag, opens a view, taps parts by name and lets the game settle. It then compares
 * texts, the front view, sent messages and the bag itself, so that both the display and the effect
 * are covered.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { BagModel } from '../BagModel';

const CHOICE = 10037;
/**
 * Ids follow the position and start at 1, which later checks on sent ids rely on. The extra fields
 * are spread last and so can override the others.
 */
const withItems = (...items: [no: number, amount: number, more?: object][]) =>
  play({ bag: { items: items.map(([ItemNo, Amount, more], i) => ({ Id: i + 1, ItemNo, Amount, ...more })), lastId: 99 } });

/**
 * Takes the first stack of that number; the item must be in the bag when this is called.
 */
const stack = (no: number) => BagModel.ins().getBagInfoByItemNo(no)[0]!;
const amount = (no: number) => BagModel.ins().getItemNum(no);

async function tap(game: Game, ...names: string[]) {
  // The names are all tapped before the game settles once, so a row of taps acts on the same open
  // window.
  for (const name of names) game.tap(name);
  await game.settle();
}

test('the steps stay between one and what there is; where no hero finds a place the player is asked where to go', async () => {
  const game = await play({ bag: { items: [{ Id: 1, ItemNo: 21011, Amount: 95 }] }, role: { numbers: { HeroGridCnt: 7 } } });
  const open = () => game.open('BaseItemDetailsPopView2', { item: stack(21011), showButton: true });
  await open();
  // 95 pieces at 30 each would make 3 merges, but there is room for only 2 heroes, hence 2/2 and
  // 60 pieces.
  expect([game.text('labCount'), game.text('labPieces')]).toEqual(['2/2', '60 / 95']);
  // The first tap goes from 2 to 1, held there by the lower limit, and the second finds nothing
  // left to take away.
  await tap(game, 'reduceTen', 'reduceOne');
  expect(game.text('labCount')).toBe('1/2');
  // The first tap returns to 2. The second finds no room, which closes the window and brings up
  // the question.
  await tap(game, 'addOne', 'addOne');
  expect([game.front, Vmgr.getView('BaseItemDetailsPopView2')]).toEqual(['ConfirmWin', undefined]);
  Vclose('ConfirmWin');
  await open();
  await tap(game, 'btnUse');
  // Two merges are sent as 60 pieces, and 35 of the 95 remain.
  expect([game.sent(47), amount(21011)]).toEqual([[{ itemno: 21011, use_cnt: 60 }], 35]);
});

test('what is used elsewhere leads there, or says where if there are several places', async () => {
  const items = [193050, 100005].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 3 }));
  const game = await play({ bag: { items } }, { account: 'gods' });
  const use = async (no: number) => {
    await game.open('BaseItemDetailsPopView2', { item: stack(no), showButton: true });
    await tap(game, 'btnUse');
    return game.front;
  };
  // The entries are worked out from left to right, so the empty message list is read after both
  // uses and shows that neither item was spent.
  expect([await use(193050), await use(100005), game.sent(47)]).toEqual(['ThemeActivityView2', 'ItemUseWayView', []]);
  game.row('list', 1).tap('btnGo');
  await game.settle();
  expect(game.front).toBe('HeroRareView');
});

test('a gift gives the one thing that is chosen, as often as gifts are used', async () => {
  const game = await withItems([10036, 10]);
  await game.open('BaseItemOptionalGiftView', { item: stack(10036) });
  await tap(game, 'btnUse');
  expect(game.told).toEqual(['尚未勾选礼包内容']);
  // Both rows are tapped in turn; the second must take the mark from the first.
  for (const row of [0, 1]) game.row('list', row).tap('labName');
  await game.settle();
  expect([0, 1].map((row) => game.row('list', row).part('check').selected)).toEqual([false, true]);
  await tap(game, 'addOne', 'addOne', 'btnUse');
  // The slider starts at 1 and two taps make it 3. So 3 of 10 gifts go, and they bring 9 pieces, 3
  // for each gift.
  expect([amount(10009), amount(10036), game.front]).toEqual([9, 7, 'RewardView']);
});

test('five gifts are spent on things of two exactly twice', async () => {
  const game = await withItems([CHOICE, 5]);
  await game.open('BaseItemDetailsSelectView', { item: stack(CHOICE) });
  const first = game.row('list', 0);
  // Each press spends 2 gifts. After two presses 1 of the 5 is left, so the third press does
  // nothing, nor does the one on the other row.
  for (let i = 0; i < 3; i++) first.tap('btnPlus');
  game.row('list', 1).tap('btnPlus');
  expect([first.text('labCount'), game.row('list', 1).text('labCount')]).toEqual(['2', '0']);
  await tap(game, 'btnUse');
  // Two choices bring 20 pieces and cost 4 gifts, which leaves 1.
  expect([amount(21001), amount(CHOICE)]).toEqual([20, 1]);
});

// Each thing costs 2 gifts, so 3 of them need 6 where 5 are owned. In the last case 3 and -2 add
// up to 1, which would be affordable, so the server can't go by the sum alone.
test.each([
  ['more than there is', [{ tagtype: 'item', no: 21001, cnt: 3 }]],
  ['what is not in it', [{ tagtype: 'item', no: 10001, cnt: 1 }]],
  ['less than nothing', [{ tagtype: 'item', no: 21001, cnt: 3 }, { tagtype: 'item', no: 21003, cnt: -2 }]],
])('the server refuses %s', async (_, citem) => {
  const game = await withItems([CHOICE, 5]);
  const { BagCtrl } = await import('../BagCtrl');
  BagCtrl.ins().requestChosemsg(CHOICE, citem);
  await game.settle();
  // One message is told, and neither the gifts nor the reward have changed.
  expect([game.told.length, amount(CHOICE), amount(21001)]).toEqual([1, 5, 0]);
});

test('a hero is chosen once more before he comes, and not without a place', async () => {
  const game = await withItems([10038, 2]);
  const before = HeroModel.ins().heroes.length;
  await game.open('BaseItemDetailsSelectView', { item: stack(10038) });
  game.row('list', 1).tap('btnChoose');
  await game.settle();
  expect(game.front).toBe('ConfirmWin');
  // The second button of the question is the one that agrees; it is raised directly and not tapped
  // by name.
  (Vmgr.getView('ConfirmWin')!.btns[1]!).raise('tap', undefined);
  await game.settle();
  expect([HeroModel.ins().heroes.length, amount(10038)]).toEqual([before + 1, 1]);
});

test('a box of several steps gives the next one, then says what it waits for', async () => {
  // The box gets three steps that all start with the same state, passed in through the extra
  // fields.
  const game = await withItems([10091, 1, { mul_item_info: { can_item_info: [2, 2, 2].map((get_state) => ({ get_state })) } }]);
  const { TipWin } = await import('../TipWin');
  for (let i = 0; i < 2; i++) {
    TipWin.showItemTips(stack(10091));
    await game.settle();
    game.part('grpBtns').parent.getBtn('menu_use_item').raise('tap', undefined);
    await game.settle();
    // The reward of the first round is closed, so that the second round starts from the item tips
    // again.
    if (game.front === 'RewardView') Vclose('RewardView');
  }
  // Two rounds send just one request, for step 1 of the stack with Id 1. The second round ends in
  // the message about the level.
  expect([game.sent(2044), game.told]).toEqual([[{ item_id: 1, cnt_no: 1 }], ['等级20级可使用']]);
});

test('what unlocks something shows it, and is not used up twice', async () => {
  const game = await withItems([10095, 1], [10098, 1]);
  const { BagCtrl } = await import('../BagCtrl');
  BagCtrl.ins().sendBagmsg(10095, 1);
  await game.settle();
  // Besides the view and the name, this checks that message 1670 went out exactly once.
  expect([game.front, game.text('labName'), game.sent(1670).length]).toEqual(['BubbleResView', Conf.ItemData[10095]!.ItemName, 1]);
  Vclose('BubbleResView');
  BagCtrl.ins().sendBagmsg(10098, 1);
  await game.settle();
  expect(game.front).toBe('VisualizeActivateView');
});
