/*
 * Plays divination against the sandbox server. The first test follows the diamonds and the
 * progress through draws and claims, the second posts a reward to an empty model, and the third
 * taps through the page.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { DivinationCtrl } from './DivinationCtrl';
import { DivinationModel } from './DivinationModel';

const PAGE = [7, 36] as const;

test('one draw a day is free, others cost diamonds, and the way of a week pays once', async () => {
  const game = await play({ role: { numbers: { Grade: 60, RealYuanBao: 430 } } }), ctrl = DivinationCtrl.ins();
  await game.open('WelfareView', ...PAGE);
  expect([game.text('btnOne'), game.redDot('btnOne')]).toEqual(['免费占卜', true]);
  game.tap('btnOne');
  await game.settle();
  ctrl.sendDraw(10);
  await game.settle();
  ctrl.sendDraw(1);
  await game.settle();
  for (let i = 0; i < 2; i++) {
    ctrl.sendReward(5);
    await game.settle();
  }
  const { progress_value, pinfo } = DivinationModel.ins().dMainInfo!;
  // The free draw and the ten make a progress of 11. The ten cost 430 - 30 = 400, so the last
  // single draw finds only 30 diamonds and is refused: that is the first message. The second
  // answers the repeated claim of step 5.
  expect([progress_value, pinfo[0], game.world.state.role.numbers['RealYuanBao']]).toEqual([11, { at: 5, state: 1 }, 30]);
  expect(game.told).toEqual([expect.any(String), '奖励尚未达成，或已经领取']);
});

test('a progress that comes before the record changes nothing', async () => {
  await play();
  DivinationModel.ins().postUpdateProReward({ progress_value: 3, pinfo: [] });
  expect(DivinationModel.ins().dMainInfo).toBeUndefined();
});

test('everything can be tapped', async () => {
  const game = await play({ role: { numbers: { Grade: 60, RealYuanBao: 430 } } });
  expect(await tapAll(game, 'WelfareView', ...PAGE)).toEqual(expect.arrayContaining(['btnOne', 'btnTen']));
});
