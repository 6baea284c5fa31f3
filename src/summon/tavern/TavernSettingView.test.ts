/*
 * Plays the tavern windows and checks what is sent, which window is in front and what the player
 * is told. The tests cover automatic dismissal, the draw for points and settings that the server
 * refuses. Each starts its own game with play, which sets the heroes, points and rank it needs.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { HeroModel } from '../../hero/HeroModel';

/** Eight guards of one camp; the first two fight. */
const guard = (Id: number) => ({ Id, HeroNo: 1004, Grade: 1, Rare: 2, LockType: 2, ShowItemRed: 1 });
const many = { list: [1, 2, 3, 4, 5, 6, 7, 8].map(guard), lastId: 8 };

test('automatic dismissal stays on whatever the player answers about those whom he has', async () => {
  const game = await play({ heroes: many, lineup: { owarlist: [{ hero_id: 1, pos: 1 }, { hero_id: 2, pos: 2 }] } });
  await game.open('TavernSettingView');
  game.tap('autoLayOff');
  await game.settle();
  // The setting has been sent while the question about the present heroes still waits for its
  // answer.
  expect([game.sent(527), game.front]).toMatchObject([[{ autodisband: 1 }], 'ConfirmWin']);
  game.part('grpBtns').at(1).raise('tap');
  await game.settle();
  expect([HeroModel.ins().heroes.length, game.front, game.told]).toEqual([7, 'RewardView', []]);
});

test('for points one draws from a rank of nobles on', async () => {
  const game = await play({ role: { numbers: { Vip: 3, HeroGridCnt: 100 } }, tavern: { points: 1000 } });
  await game.open('TavernView');
  await game.open('TavernIntegralView');
  game.tap('btnSummon');
  await game.settle();
  // This draw spends all 1000 points, so the second tap below meets the message about too few
  // points.
  expect([game.sent(247), game.world.state.tavern.points]).toEqual([[{ lotteryId: 14, num: 1 }], 0]);
  await game.open('TavernIntegralView');
  game.tap('btnSummon');
  await game.settle();
  expect(game.told).toEqual(['积分不足，可通过普通、友情、高级召唤获得积分']);
});

test('where the server refuses, the settings stay as they were', async () => {
  const game = await play(), boxes = () => ['autoLayOff', 'switchTake', 'switchPaint'].map((name) => game.part(name).selected);
  await game.open('TavernSettingView');
  // The boxes are compared with their state before the taps and not with fixed values. autoLayOff
  // is not tapped but must hold too.
  const before = boxes();
  for (const name of ['switchTake', 'switchPaint']) {
    game.world.player.visit!.troubles.set(527, 'no');
    game.tap(name);
    await game.settle();
  }
  expect(boxes()).toEqual(before);
});
