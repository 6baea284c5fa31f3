/*
 * Opens pages of the welfare window in a simulated game and follows their buttons into the modes
 * they advertise. The tests compare labels, the window in front and the number of requests sent,
 * before and after time passes or a window closes.
 */
import { expect, test } from 'vitest';
import { nextWeek } from '../../sandbox/pve/days';
import { play } from '../../tests/kit/play';
import { Vclose } from '../framework/view/ViewMgr';

const grown = { role: { numbers: { Grade: 60 } } };

test('the trial of the brave says when it runs and who leads, and leads into it', async () => {
  const game = await play(grown);
  await game.open('WelfareView', 7, 33);
  expect([game.text('labDate'), game.redDot('btnGo')]).toEqual([expect.stringMatching(/^\d\d月\d\d日~\d\d月\d\d日$/), true]);
  expect(game.text('podium')).toMatch(/万|亿/);
  game.tap('btnGo');
  await game.settle();
  expect(game.front).toBe('BraveFightMainView');
});

test('the next trial takes the place of the last one on the open page', async () => {
  const game = await play(grown), { world } = game.world;
  // Five seconds before the new week the page is opened; 65 seconds later its dates must have
  // changed without reopening it.
  world.turnOn(nextWeek(world) - world.now - 5);
  await game.open('WelfareView', 7, 33);
  const before = game.text('labDate');
  await game.pass(65_000);
  expect([game.text('labDate') === before, game.text('labTime')]).toEqual([false, expect.stringMatching(/天/)]);
});

test('who comes back from the spirit tower sees his new rank; other windows change nothing', async () => {
  const game = await play(grown), asked = () => game.sent(581).length;
  await game.open('WelfareView', 7, 35);
  expect([game.text('labFloor'), game.text('labCount'), game.text('labRank')]).toEqual(['当前层数：0', '挑战次数：3/3', '当前排名：无排名']);
  const before = asked();
  await game.open('MailView');
  Vclose('MailView');
  await game.settle();
  // Closing the mail asks for no rank. Closing the tower, further down, asks exactly once more, so
  // the page must tell which window was closed.
  expect(asked()).toBe(before);
  game.tap('btnGo');
  await game.settle();
  expect(game.front).toBe('TowerViewYL');
  Vclose('TowerViewYL');
  await game.settle();
  expect(asked()).toBe(before + 1);
});
