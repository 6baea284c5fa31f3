/*
 * Plays the monthly cards against the sandbox world: paying, taking the reward, the change of day
 * and the end of a card. World time is turned on in seconds, and game.pass then lets the client
 * notice. Red points are checked both as RedPointModel reports them and as the card model works
 * them out.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { play } from '../../../tests/kit/play';
import { RedPointModel } from '../../role/RedPointModel';
import { MonthlyCardCtrl } from './MonthlyCardCtrl';
import { MonthlyCardModel } from './MonthlyCardModel';

const RED = 44003;

test('what is paid begins a card on the open page; its reward is taken once a day', async () => {
  const game = await play({ role: { numbers: { Grade: 30, RealYuanBao: 0 } } }), { world } = game.world, { player } = game.world;
  const card = (no: 1 | 2) => game.part(`card_${no}`).ui, diamonds = () => game.world.state.role.numbers['RealYuanBao'];
  await game.open('WelfareView', 1, 1);
  expect([card(1).labChargedValue.text, card(1).btnBuy.visible]).toEqual(['已充值：0/30', true]);
  world.change(() => void charge(player, 1));
  await game.settle();
  // The first order pays 6 towards the 30 that card 1 needs.
  expect(card(1).labChargedValue.text).toBe('已充值：6/30');
  world.change(() => void charge(player, 2));
  await game.settle();
  // The second order adds 30. The total of 36 passes the 30 of card 1, which now runs with 0
  // rewards taken, and counts as 36 of 98 for card 2.
  expect([card(1).btnGet.label, card(1).labChargedValue.text, card(2).labChargedValue.text]).toEqual(['领 取', '已领取：0天', '已充值：36/98']);
  const before = diamonds()!;
  // Three quick taps must bring one reward of 40.
  for (let i = 0; i < 3; i++) card(1).btnGet.raise('tap');
  await game.settle();
  expect([diamonds()! - before, card(1).btnGet.enabled, RedPointModel.ins().getServerRP(RED)]).toEqual([40, false, false]);
  world.turnOn(86_400);
  await game.pass(61_000);
  expect([card(1).btnGet.enabled, RedPointModel.ins().getServerRP(RED)]).toEqual([true, true]);
  // Another 30 days end the card, and its untaken reward must no longer show red.
  world.turnOn(30 * 86_400);
  await game.pass(61_000);
  expect([MonthlyCardModel.ins().isActivateMonthCrad(), RedPointModel.ins().getServerRP(RED)]).toEqual([false, false]);
});

test('whoever plays on into the next day sees that his cards bring something again', async () => {
  const game = await play({}, { account: 'rich' }), { world } = game.world, model = MonthlyCardModel.ins();
  for (const id of [1, 2]) MonthlyCardCtrl.ins().requestDayReward(id);
  await game.pass(2000);
  expect(model.getRedPoint()).toBe(false);
  world.turnOn(86_400);
  await game.pass(2000);
  expect(model.getRedPoint()).toBe(true);
});

test('a card that ends with a reward not taken leaves no red point behind', async () => {
  const game = await play({}, { account: 'rich' }), model = MonthlyCardModel.ins();
  // Leaves 60 seconds of the 30 days. After the first 2 seconds the card still runs, and the
  // following 60 carry it past its end.
  game.world.world.turnOn(30 * 86_400 - 60);
  await game.pass(2000);
  expect(model.getRedPoint()).toBe(true);
  await game.pass(60_000);
  expect(model.getRedPoint()).toBe(false);
});
