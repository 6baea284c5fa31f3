/*
 * Plays the maid's shop through its window against a sandbox world. The tests set a count and a
 * mark by tapping the first row, let minutes pass so that the maid goes shopping, and compare the
 * diamonds, the bag and the row. At 100 diamonds apiece and five a day, the sums can be followed
 * by hand.
 */
import { expect, test } from 'vitest';
import { nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';

const MINUTE = 60_000;

/** The first good is a summons for 100 diamonds, five times a day. */
async function enter(RealYuanBao = 1000) {
  const game = await play({ role: { numbers: { Grade: 40, RealYuanBao, Cash: 0 } }, bag: { items: [], lastId: 0 } });
  await game.open('MaidShopView');
  return game;
}

async function tap(game: Game, part: string, row = 0) {
  game.row('list', row).tap(part);
  await game.settle();
}

test('she buys what is marked, as often as it says, and no more', async () => {
  const game = await enter();
  await tap(game, 'btnMinus');
  // At a count of 0 the minus button sends nothing.
  expect(game.sent(2428)).toEqual([]);
  // Faster than the server answers.
  game.row('list', 0).tap('btnPlus');
  await tap(game, 'btnPlus');
  await game.pass(MINUTE);
  // Two are counted for 200, but without the mark nothing is bought.
  expect([game.world.state.role.numbers.RealYuanBao, game.row('list', 0).text('labCost')]).toEqual([1000, '200']);
  await tap(game, 'imgTick');
  await game.pass(2 * MINUTE);
  // Marked now, two are bought once: 1000 less 200 is 800, though two minutes pass.
  expect([game.world.state.role.numbers.RealYuanBao, game.world.state.bag.items[0]]).toMatchObject([800, { ItemNo: 10001, Amount: 2 }]);
  expect([game.row('list', 0).text('labName'), game.row('list', 0).text('labCnt')]).toEqual(['聚贤令(每日限购2/5)', '0']);
});

test('a good that is marked and counted faster than the server answers is marked and counted', async () => {
  const game = await enter(), row = game.row('list', 0);
  // No answer comes between these taps, so the row must build on its own count and mark.
  for (const part of ['imgTick', 'btnPlus', 'btnPlus']) row.tap(part);
  await game.settle();
  expect([row.part('check').selected, row.text('labCnt')]).toEqual([true, '2']);
});

test('what the server refuses to mark is marked by the next tap', async () => {
  const game = await enter();
  game.world.player.visit!.troubles.set(2428, 'no');
  // The refused tap must not stay turned in the row, or the second would take the mark off instead
  // of setting it.
  for (let i = 0; i < 2; i++) await tap(game, 'imgTick');
  expect(game.row('list', 0).part('check').selected).toBe(true);
});

test('without money she buys what she can; what is sold out cannot be marked', async () => {
  const game = await enter(550);
  // Seven taps stop at the limit of 5.
  for (let i = 0; i < 7; i++) await tap(game, 'btnPlus');
  expect(game.row('list', 0).text('labCnt')).toBe('5');
  await tap(game, 'imgTick');
  await game.pass(MINUTE);
  // Five pieces cost 500 of the 550.
  expect(game.world.state.role.numbers.RealYuanBao).toBe(50);
  const row = game.row('list', 0);
  expect([row.shows('imgSold'), row.shows('groupCnt'), row.shows('check')]).toEqual([true, false, false]);
});

test('what nobody could call off is not bought again on the next day', async () => {
  const game = await enter(1200), { world } = game.world, diamonds = () => game.world.state.role.numbers.RealYuanBao;
  for (let i = 0; i < 5; i++) await tap(game, 'btnPlus');
  await tap(game, 'imgTick');
  await game.pass(MINUTE);
  expect([diamonds(), game.row('list', 0).shows('imgSold')]).toEqual([700, true]);
  // Moves the world to the next day, when the limit starts anew.
  world.turnOn(nextDay(world) - world.now);
  await game.pass(MINUTE);
  const row = game.row('list', 0);
  // The 700 left would pay for five more, so a second purchase would show. The count of 5 stays,
  // but the mark is gone.
  expect([diamonds(), row.text('labCnt'), row.part('check').selected]).toEqual([700, '5', false]);
});
