/*
 * Plays the sale and the forge through their windows, from a bag filled by hand to the cash and
 * pieces that remain. Each test starts a game of its own with withPieces, taps by part name and
 * lets the game settle before it looks at the models.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { BagCtrl } from '../BagCtrl';
import { BagModel } from '../BagModel';

type Piece = [no: number, more?: object];
/**
 * Ids count up from 1 in the order given, which the tests rely on when they name an `item_id`.
 * `more` is spread last, so it can override the Amount of 1 as well.
 */
const withPieces = (...pieces: Piece[]) =>
  play({
    bag: { items: pieces.map(([ItemNo, more], i) => ({ Id: i + 1, ItemNo, Amount: 1, ...more })), lastId: 99 },
    role: { numbers: { Grade: 20, Cash: 10000 } },
  });

const cash = () => RoleModel.ins().getMoneyValue(MoneyType.Cash);
const amount = (no: number) => BagModel.ins().getItemNum(no);

/**
 * The taps follow each other at once; the game settles a single time, after the last.
 */
async function tap(game: Game, ...names: string[]) {
  for (const name of names) game.tap(name);
  await game.settle();
}

test('the sale pays the total that it shows; what is worn, awakened or set is not for sale', async () => {
  const worn = { WearId: '1' };
  const game = await withPieces([30001], [30011], [30021], [30011, worn], [30011, { AwakeLv: 1 }], [30011, { WearSourceNo: 2 }], [33001]);
  const { ui } = await game.open('BagEquipSellView', 2);
  // Of seven stacks two are left, the 30011 before the 30001, although the bag holds them the
  // other way round.
  expect(ui.list.rows.items.map(({ item }: { item: { Id: number } }) => item.Id)).toEqual([2, 1]);
  game.row('list', 0).tap();
  // The second tap changes nothing, since the stack holds just one: the price stays at 300.
  // Selecting all then adds the 30001 for 40, which makes 340.
  game.row('list', 0).tap();
  expect(game.text('labPrice')).toBe('300');
  await tap(game, 'btnAll');
  expect(game.text('labPrice')).toBe('340');
  await tap(game, 'btnSell');
  expect([cash(), amount(30001), Vmgr.getView('BagEquipSellView')]).toEqual([10340, 0, undefined]);
});

test.each([
  ['worn', [{ item_id: 2, cnt: 1 }]],
  ['twice the same', [{ item_id: 1, cnt: 1 }, { item_id: 1, cnt: 1 }]],
  ['more than there is', [{ item_id: 1, cnt: 2 }]],
])('the server does not buy what is %s', async (_, sold) => {
  // Id 1 lies in the bag and Id 2 is worn. getItemNum counts both, so 2 at the end means that
  // neither was taken.
  const game = await withPieces([30001], [30001, { WearId: '1' }]);
  BagCtrl.ins().sendSellEquips(sold);
  await game.settle();
  expect([game.told.length, cash(), amount(30001)]).toEqual([1, 10000, 2]);
});

test('the forge makes one better piece of three', async () => {
  // Four pieces, so that one is left over: three go into the product for 500 cash, and the
  // remaining one is too few for another.
  const game = await withPieces([30001], [30001], [30001], [30001]);
  await game.open('ForgeHouseView');
  game.row('list', 0).tap('btnForge');
  await game.settle();
  expect([amount(30001), amount(30011), cash()]).toEqual([1, 1, 9500]);
  Vclose('RewardView');
  await game.settle();
  expect(game.row('list', 0).part('btnForge').enabled).toBe(false);
});

test('one key shows first what it would make and cost', async () => {
  // Six 30001 become two 30011 for 1000. With the three already there that makes five, of which
  // three become one 30021 for the other 2000. So 0, 2 and 1 remain, and 7000 cash.
  const game = await withPieces(...Array.from({ length: 6 }, (): Piece => [30001]), [30011], [30011], [30011]);
  await game.open('ForgeHouseView');
  await tap(game, 'btnOneKey');
  // The plan is on show, yet no message 520 has gone out: the first key only asks.
  expect([game.front, game.text('labCash'), game.sent(520)]).toEqual(['HeroEquipForgeHousePropView', '3000', []]);
  await tap(game, 'btnForge');
  expect([amount(30001), amount(30011), amount(30021), cash()]).toEqual([0, 2, 1, 7000]);
});

test('awakened pieces are only taken after a yes', async () => {
  const game = await withPieces([30001]);
  let calls = 0;
  const plan = { finfo: [{ itemno: 30011, forge_cnt: 1 }], consume_cash: 500, is_awake: 1 };
  await game.open('HeroEquipForgeHousePropView', plan, 301, () => calls++);
  // Pairs of the button pressed in the dialog and the calls counted so far. Button 0 must leave
  // the window open, or the second round would have nothing to tap.
  for (const [button, made] of [[0, 0], [1, 1]] as const) {
    await tap(game, 'btnForge');
    Vmgr.getView('ConfirmWin')!.btns[button]!.raise('tap', undefined);
    await game.settle();
    expect(calls).toBe(made);
  }
  // Having run the caller's call, the window has closed itself.
  expect(Vmgr.getView('HeroEquipForgeHousePropView')).toBeUndefined();
});
