/*
 * Plays the event with three goals against the sandbox world, from the first goal to the last
 * reward, and through its end. The tests change the world, let the game settle so that records
 * reach the client, and then compare the model, the window and the player's state. Goals are
 * written as their states in order, so [0, 1, 0] means that only the second is ready.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../../sandbox/shop/orders';
import { endOffers } from '../../../../sandbox/welfare/offers';
import { play } from '../../../../tests/kit/play';
import { tapAll } from '../../../../tests/kit/tapAll';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { ActDaBiaoCtrl } from './ActDaBiaoCtrl';
import { ActDaBiaoModel } from './ActDaBiaoModel';

const begin = (won = 0) => play({ offers: {}, role: { numbers: { Grade: 30, HeroGridCnt: 100 } }, campaign: { won, last: 0, taken: [] } });
const states = () => ActDaBiaoModel.ins().getRewardStates().map(({ state }) => state);

test('three goals are paid for once each, and then the hero comes and the event goes', async () => {
  const game = await begin(120), { world, player, state } = game.world, model = ActDaBiaoModel.ins();
  await game.open('ActReachMainView');
  expect([states(), game.part('btnLast').enabled]).toEqual([[0, 1, 0], false]);
  // Goals 1 and 3 are not reached and the last reward needs all three, so each request is refused
  // with a message and no state moves.
  for (const type of [1, 3, 4]) ActDaBiaoCtrl.ins().requestGetReward(type);
  await game.settle();
  expect([states(), game.told.length]).toEqual([[0, 1, 0], 3]);
  world.change(() => void charge(player, 2));
  // A day in seconds: it completes the first goal, as the charge before it completes the third.
  world.turnOn(86_400);
  await game.settle();
  expect(states()).toEqual([1, 1, 1]);
  // The second request for goal 3 comes after it was taken and must change nothing.
  for (const type of [1, 2, 3, 3]) {
    ActDaBiaoCtrl.ins().requestGetReward(type);
    await game.settle();
  }
  // Counted before the last reward is asked for, so that the difference shows exactly one hero
  // gained from two requests.
  const own = () => state.heroes.list.filter(({ HeroNo }) => HeroNo === 1023).length, before = own();
  expect([states(), model.getFinishRewardState(), model.isOpen()]).toEqual([[2, 2, 2], 1, true]);
  for (let i = 0; i < 2; i++) ActDaBiaoCtrl.ins().requestGetReward(4);
  await game.settle();
  expect([own() - before, model.hasGotAllReward(), model.isOpen()]).toEqual([1, true, false]);
});

test('what was reached and not taken in time comes by letter, once', async () => {
  const game = await begin(120), { world, player, state } = game.world;
  world.change(() => void charge(player, 2));
  world.turnOn(86_400);
  ActDaBiaoCtrl.ins().requestGetReward(1);
  await game.settle();
  world.change(() => endOffers(player));
  // Time passes twice after the end, so a letter sent on every round would be counted as two.
  for (let i = 0; i < 2; i++) await game.pass(61_000);
  const letters = state.mail.letters.filter(({ title }) => title === '龙女降临奖励补发');
  // Goals 2 and 3 were reached but never claimed, yet the hero of the last reward is in the
  // letter.
  expect([letters.length, letters[0]!.rewards.find(({ tagtype }) => tagtype === 'hero')?.no]).toEqual([1, 1023]);
});

test('before a record there is nothing; when the time is over the window says so and goes', async () => {
  // Built directly instead of through ins(), so no record from a running game can be in it.
  const model = new ActDaBiaoModel();
  expect([model.isOpen(), model.canGetAnyReward(), model.hasGotAllReward(), model.getEndTimeCdMs()]).toEqual([false, true, true, 0]);
  const game = await begin(), { world, player } = game.world;
  await game.open('ActReachMainView');
  world.change(() => endOffers(player));
  await game.pass(12_000);
  expect([game.told, Vmgr.getView('ActReachMainView')]).toEqual([['活动已结束'], undefined]);
});

test('everything in the window can be tapped, and left', async () => {
  const game = await begin();
  await game.pass(3000);
  // The pack's announcement has come up by now and would stand in front of the window under test.
  Vmgr.close('ActLGPopUpView2');
  expect(await tapAll(game, 'ActReachMainView')).toContain('btnJump');
});
