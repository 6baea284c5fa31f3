/*
 * Plays the hero weeks against a simulated game, from the tavern to the goal list and back. The
 * first test makes ten draws and claims the goal they reach; the second starts after a hero's
 * weeks have ended and looks at the mail and the cleared claims.
 */
import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { random } from '../../engine';
import { Vclose } from '../../framework/view/ViewMgr';
import { TakeType } from '../tavern/TavernConst';
import { TavernCtrl } from '../tavern/TavernCtrl';

/** Ten heroes, one after another. */
const REVEAL = 12_000;
/**
 * Matches the item numbers 21006, 21012 and 21023.
 */
const FRAGMENT = /^210(06|12|23)$/;
/**
 * Counts only the first matching stack, and gives 0 when the bag has none.
 */
const fragments = (game: Game) => game.world.state.bag.items.find(({ ItemNo }) => FRAGMENT.test(`${ItemNo}`))?.Amount ?? 0;
const role = { numbers: { HeroGridCnt: 200, Grade: 40, FriendShip: 1000 } };

test('draws in the tavern reach the goals of the hero; each of them is taken once', async () => {
  const game = await play({ role });
  await game.open('TavernView', TakeType.FRIENDSHIP);
  expect(game.text('btnYxjj')).toMatch(/^英雄集结\s*\d+天\d+小时$/);
  game.tap('btnYxjj');
  await game.settle();
  expect([game.front, game.row('list', 0).text()]).toEqual(['WelfareView', expect.stringContaining('0/10')]);
  game.row('list', 0).tap('btnJumpTo');
  await game.settle();
  expect(game.front).toBe('TavernView');
  TavernCtrl.ins().startTime = 0;
  // Nobody among them presents himself.
  vi.spyOn(random, 'next').mockReturnValue(0);
  game.tap('btnTen');
  await game.settle();
  await game.pass(REVEAL);
  game.tap('btnClose');
  await game.settle();
  // So many of a kind could go.
  Vclose('ConfirmWin');
  await game.settle();
  expect(game.redDot('btnYxjj')).toBe(true);
  game.tap('btnYxjj');
  await game.settle();
  const take = game.row('list', 0).part('btnTake');
  // Three taps are raised before an answer can come; just one 4736 may go out, and the two
  // fragments may arrive only once.
  for (let i = 0; i < 3; i++) take.raise('tap');
  await game.settle();
  expect([game.sent(4736).length, fragments(game)]).toEqual([1, 2]);
});

test('with the next hero all begins anew, and what was forgotten comes by mail', async () => {
  const game = await play({ role, heroWeeks: { hero: 1023, end: 1, before: -30, taken: [1] } });
  const letters = game.world.state.mail.letters.filter(({ title }) => title === '英雄集结').map(({ rewards }) => rewards);
  // Exactly one letter with one reward is expected, and goal 1 must be free to be taken again.
  expect(letters).toMatchObject([[{ no: 21023, count: 2 }]]);
  expect(game.world.state.heroWeeks.taken).toEqual([]);
});
