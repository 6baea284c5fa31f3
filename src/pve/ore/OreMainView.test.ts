/*
 * Plays the gorge window inside a simulated game and checks its countdown, the red dot on the
 * mine's icon and the call to arms. The first test changes the world behind the game, while the
 * second posts states straight into the shared OreModel.
 */
import { expect, test } from 'vitest';
import { showRedTip } from '../../../sandbox/main/redTips';
import { contests } from '../../../sandbox/pve/ore/contest';
import { playOre } from '../../../tests/kit/playOre';
import { Vclose } from '../../framework/view/ViewMgr';
import { OreModel } from './OreModel';

const NEWS = 23102;

test('the gorge says how long the contest runs, when it begins, and whether something waits there', async () => {
  const game = await playOre({ role: { numbers: { Uid: 12, Grade: 80, OreGrade: 20 } } }), { world, player } = game.world;
  await game.open('OreMainView');
  expect([game.text('labState'), game.redDot('oreWar')]).toEqual(['活动结束倒计时', false]);
  world.change(() => showRedTip(player, NEWS, true));
  await game.settle();
  expect(game.redDot('oreWar')).toBe(true);
  // The end lies within the time that passes next, so the second opening counts towards a start
  // instead of an end.
  contests.endIn(world, 5);
  world.turnOn(0);
  await game.pass(6000);
  // The end has closed the window.
  await game.open('OreMainView');
  expect([game.text('labState'), game.text('labTime'), game.redDot('oreWar')])
    .toEqual(['活动开启倒计时', expect.stringMatching(/^4分.*后开始$/), false]);
});

test('while several servers fight, the gorge calls to arms until the player has entered, once a day', async () => {
  const game = await playOre(), model = OreModel.ins(), words = () => game.shows('labWords') && game.text('labWords');
  const act = (act_type: number) => model.postOpenAct({ act_type, is_open: true });
  act(1);
  await game.open('OreMainView');
  expect(words()).toBe(false);
  act(2);
  expect(words()).toBe('圣');
  // The words are written out gradually: right after the post only the first character stands
  // there.
  await game.pass(2000);
  expect(words()).toBe('圣境争夺已开始，各位指挥使快进入战场吧！');
  model.postUpdateEnter();
  expect(words()).toBe(false);
  Vclose('OreMainView');
  // A new window with the same state shows that the entry is remembered outside the closed view.
  act(2);
  await game.open('OreMainView');
  expect(words()).toBe(false);
});
