import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import type { List } from '../../engine';
import { pretend } from '../../framework/event/features';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { affordable, priceOfLevels } from './orderPrice';

const levels = (NeedYuanBao: number) => Object.fromEntries(Array.from({ length: 9 }, (_, lv) => [lv, { MaxExp: 90, NeedYuanBao }]));

test.each([
  // 30 points at 750 for 90 are 250, and not 251 for a fraction that got lost
  { from: 2, exp: 60, count: 1, price: 750, diamonds: 250, points: 30 },
  { from: 2, exp: 60, count: 3, price: 750, diamonds: 1750, points: 210 },
  { from: 0, exp: 89, count: 1, price: 100, diamonds: 2, points: 1 },
])('$count levels from $from on with $exp points cost $diamonds', ({ from, exp, count, price, diamonds, points }) => {
  const prices = levels(price);
  expect(priceOfLevels(prices, from, exp, count)).toEqual({ diamonds, points });
  expect([affordable(prices, from, exp, 9, diamonds), affordable(prices, from, exp, 9, diamonds - 1)]).toEqual([count, count - 1]);
});

test('the windows of an order name their price, and ask for what is chosen', async () => {
  const game = await play({ role: { numbers: { RealYuanBao: 400 } } });
  const model = { getLv: () => 3, getExp: () => 50, isHigh: () => true, buyExp: 0 }, sendUpMsg = vi.fn();
  pretend('StarSoulOrderModel', model);
  pretend('StarSoulOrderCtrl', { sendUpMsg });
  await game.open('StarSoulOrderBuyExpView', 1, 2);
  expect([game.text('labPrice'), game.text('labExp')]).toEqual(['75', '购买炼妖积分：50']);
  game.tap('maxBtn');
  await game.settle();
  expect([game.text('labNum'), game.text('labPrice')]).toEqual(['3级', '375']);
  game.tap('btnBuy');
  await game.settle();
  expect([sendUpMsg.mock.calls, model.buyExp, game.front]).toEqual([[[3, 2]], 250, 'AirShipView']);

  const row = (Id: number, LowState: number) => ({ Id, LowRew: 8012, HighRew: 8012, LowState, HighState: 0 });
  await game.open('StarSoulOrderBuyWinView', [row(1, 1), row(8, 0), row(9, 0)], 1);
  const counts = (list: string) => game.part<List<PropItemInfo>>(list).rows.items.map(({ Num }) => Num);
  // What comes with the purchase, then levels 1 to 3 + 5 without the one that is taken.
  expect([counts('listNow'), counts('listAll'), game.text('btnBuy')]).toEqual([[300, 1, 150], [150], '68元购买']);
  for (const name of ['StarSoulOrderModel', 'StarSoulOrderCtrl']) pretend(name, null);
});
