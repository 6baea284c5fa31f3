/*
 * Plays the weekly card window against a simulated server: buying, taking days, the turn of the
 * day, slow and refused answers. A test starts a game with play, acts by taps or by changing the
 * world behind the window, and lets the game settle before it compares the screen with the state
 * of the server. Messages 780 and 781 are the question for a card and the taking of a day, so the
 * tests delay, refuse or count them by these numbers.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { DAY } from '../../framework/util/seconds';
import { Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';

const RED = 44002;
const WINDOW = 'BlackGoldWeeklyCardView';
const role = { numbers: { Grade: 40 } };

const days = (game: Game): number[] => game.part('listDay').rows.items.map(({ status }: { status: number }) => status);

/**
 * Leaves whatever lies on top of the card window, such as what a purchase or a reward opened. The
 * limit of five ends the loop even if the window never comes to the front.
 */
async function back(game: Game) {
  await game.settle();
  for (let i = 0; i < 5 && game.front !== WINDOW; i++) await leave(game);
}

test('a card that was bought brings one day after another, also at midnight on the open window', async () => {
  const game = await play({ role }), { world, player } = game.world;
  await game.open(WINDOW);
  expect([days(game), game.row('listDay', 0).text('labState'), game.text('btnBuy')]).toEqual([[1, 0, 0, 0, 0, 0], '购买后可领取', '30元购买']);
  // The first day already reads 1 before the purchase, but claim sends nothing unless the card is
  // bought, so no 781 may go out.
  game.row('listDay', 0).tap();
  await game.settle();
  expect(game.sent(781)).toEqual([]);
  await back(game);
  world.change(() => void charge(player, 2111));
  await back(game);
  expect([game.text('imgHadBuy'), RedPointModel.ins().getServerRP(RED)]).toEqual(['已购买', true]);
  // The first tap turns the 1 into a 2; the two after it must change nothing.
  for (let i = 0; i < 3; i++) {
    game.row('listDay', 0).tap();
    await back(game);
  }
  expect([days(game), RedPointModel.ins().getServerRP(RED)]).toEqual([[2, 0, 0, 0, 0, 0], false]);
  // The window stays open over the change of day, so the second day must turn to 1 without a new
  // visit.
  world.turnOn(DAY);
  await game.pass(61_000);
  expect([days(game), RedPointModel.ins().getServerRP(RED)]).toEqual([[2, 1, 0, 0, 0, 0], true]);
  // What nobody took comes by mail.
  world.turnOn(7 * DAY);
  await game.pass(61_000);
  expect([days(game), player.state.mail.letters[0]!.title, RedPointModel.ins().getServerRP(RED)]).toEqual([[1, 0, 0, 0, 0, 0], '周卡奖励补发', false]);
});

test('before the server has told of the card there is no last day to tap', async () => {
  const game = await play({ role });
  // The answer to 780 is held back, which leaves a moment when the window is in front and no card
  // is known. The check before settle needs that moment.
  game.world.player.visit!.troubles.set(780, 1000);
  void Vopen(WINDOW);
  await until(() => game.front === WINDOW && game.shows('btnClose'));
  expect(game.shows('finalItem')).toBe(false);
  await game.settle();
  expect(game.shows('finalItem')).toBe(true);
});

test('a card that ends on the open window can be bought again at once', async () => {
  // Bought six days ago, the card is in its seventh and last day. Half a day less three seconds
  // brings the clock close to its end, and the wait of 5000 carries it over.
  const game = await play({ role, weeklyCards: { 1001: { day: -6, taken: [1] } } }), { world } = game.world;
  world.turnOn(DAY / 2 - 3);
  await game.open(WINDOW);
  expect(game.text('imgHadBuy')).toBe('已购买');
  await game.pass(5000);
  expect([days(game), game.text('btnBuy')]).toEqual([[1, 0, 0, 0, 0, 0], '30元购买']);
});

test('the pack waits for both cards, and says so', async () => {
  const game = await play({ role }), { world, player } = game.world;
  await game.open(WINDOW);
  game.row('tabs', 2).tap();
  await game.settle();
  game.tap('btnBuy');
  await game.settle();
  // The locked pack keeps a button that can be tapped: buy then shows the tip and returns before
  // it pays, so the orders stay empty.
  expect([game.told, player.state.orders]).toEqual([['购买高级周卡+尊贵周卡即可解锁黑金直购礼包购买资格'], []]);
  expect(() => world.change(() => void charge(player, 2113))).toThrow();
  // The order counts: the pack, 2113, is accepted only after 2111 and 2112, as the throw above
  // shows.
  world.change(() => void [2111, 2112, 2113].map((id) => charge(player, id)));
  await back(game);
  expect([game.part('listReward').rows.length, game.text('imgHadBuy')]).toEqual([6, '已购买']);
});

test('on a slow line the order is for the card whose tab is lit', async () => {
  const game = await play({ role }), { player, state } = game.world;
  await game.open(WINDOW);
  player.visit!.troubles.set(780, 2000);
  // Both answers are still on their way when the first tab is lit again. When they come, they must
  // not move the selection or change what the button sells.
  game.row('tabs', 1).tap();
  game.row('tabs', 0).tap();
  await game.pass(3000);
  expect([game.part('tabs').selectedIndex, game.text('btnBuy')]).toEqual([0, '30元购买']);
  game.tap('btnBuy');
  await game.settle();
  expect(state.orders.map(({ chargeId }) => chargeId)).toEqual([2111]);
});

test('after a refused question the button asks again, and then sells', async () => {
  const game = await play({ role }), { player, state } = game.world;
  await game.open(WINDOW);
  player.visit!.troubles.set(780, 'no');
  game.row('tabs', 1).tap();
  await game.settle();
  // The refusal left the model without this card, so the first tap only asks again and the second
  // one orders. Exactly one order for 2112 proves both.
  for (let i = 0; i < 2; i++) {
    game.tap('btnBuy');
    await game.settle();
  }
  expect(state.orders.map(({ chargeId }) => chargeId)).toEqual([2112]);
});

test('every tap leads somewhere, and back', async () => {
  const game = await play({ role });
  expect(await tapAll(game, WINDOW)).toContain('btnBuy');
});
