/*
 * Tests the icons of the main screen in a played game, from a change in the world to what the icon
 * shows. A new game at level 19 starts before each test, and tests that need another level start
 * one more. Changes go through a helper that waits until the game has settled, while time moves by
 * passing milliseconds. An icon is looked up afresh by its number, because it can come and go in
 * between.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { countDown } from '../../../sandbox/main/icons';
import { gainExp } from '../../../sandbox/role/experience';
import { type Game, play } from '../../../tests/kit/play';
import { leave } from '../../../tests/kit/tapAll';
import { host, time } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import type { CommonIconBtn } from './CommonIconBtn';
import { iconsIn } from './fillIcons';

const MAIL = 2, FIRST_PAY = 4, BOUNTY = 10, SURVEY = 31, TIMED_GIFT = 91, PILLARS = 105;
/**
 * Both are seconds, the unit of serverTime.
 */
const FIVE = 5 * 3600, DAY = 86400;

let game: Game;
beforeEach(async () => (game = await play({ role: { numbers: { Grade: 19 } } })));

function icon(id: number): CommonIconBtn | undefined {
  // An icon may stand in either group, so both are searched; undefined means that it was not made.
  const { groupTopBtn, groupBottomBtn } = Vmgr.getView('MainUIView')!.ui.uiIcons.ui;
  return [groupTopBtn, groupBottomBtn].flatMap(iconsIn).find(({ data }) => data.id === id);
}
const isRed = (id: number) => icon(id)!.ui.imgRed.visible;
const say = (push: () => void) => {
  game.world.world.change(push);
  return game.settle();
};

test('a function that opens with a level brings its icon, red until the first tap', async () => {
  // With nothing to take there, the icon is red only because it is new.
  game = await play();
  expect(icon(BOUNTY)).toBeUndefined();
  await say(() => gainExp(game.world.player, 160_000));
  // Rising through the levels can bring other windows to the front, and they are left one after
  // another before the icon is tapped.
  while (game.front !== 'AirShipView') await leave(game);
  expect(isRed(BOUNTY)).toBe(true);
  icon(BOUNTY)!.raise('tap');
  await game.settle();
  expect([isRed(BOUNTY), !!icon(BOUNTY)]).toEqual([false, true]);
});

test('what waits for a day of the server has its icon as soon as that begins', async () => {
  game = await play({ role: { numbers: { Grade: 50 } } });
  // The day is set on the model and no level changes, so the day alone must bring the icon.
  const shownOn = async (day: number) => {
    GameSceneModel.ins().setServerOpenDay(day);
    await game.settle();
    return !!icon(PILLARS);
  };
  expect([await shownOn(0), await shownOn(1)]).toEqual([false, true]);
});

test('a daily red point is gone after a tap, and back at its hour', async () => {
  // With an hour in its row and no tap remembered for the day, the icon must turn red; updateRP is
  // called because changing the row tells nobody.
  icon(MAIL)!.data.DailyRPHour = 5;
  icon(MAIL)!.updateRP();
  const before = isRed(MAIL), clock = GameSceneModel.ins();
  icon(MAIL)!.raise('tap');
  await game.settle();
  const after = isRed(MAIL);
  // Seconds since the last five o'clock. If that is 3600, the clock moves on by 86400 - 3600 - 4 =
  // 82796 and stands four seconds before the next five. Two seconds later the point is still gone,
  // and four more carry it past the hour.
  const sinceFive = (time.local(clock.serverTime * 1000).getTime() / 1000 - FIVE + DAY) % DAY;
  clock.serverTime += DAY - sinceFive - 4;
  await game.pass(2000);
  const shortBefore = isRed(MAIL);
  await game.pass(4000);
  expect([before, after, shortBefore, isRed(MAIL)]).toEqual([true, false, false, true]);
});

test('an icon counts down to the end that the server named last', async () => {
  const { player } = game.world;
  await say(() => countDown(player, FIRST_PAY, 3 * DAY - 60));
  const label = icon(FIRST_PAY)!['labTime']!, atFirst = label.text;
  await say(() => countDown(player, FIRST_PAY, 3700));
  const later = label.text;
  await say(() => countDown(player, FIRST_PAY, 0));
  // Three days less a minute still hold 2 days and 23 whole hours; 3700 seconds are one hour, one
  // minute and a rest that is not told. Zero stops the count and hides the label.
  expect([atFirst, later, label.visible]).toEqual(['2天23小时', '01:01', false]);
});

test('of two gifts the icon counts down to the end of each, and goes with the last', async () => {
  game = await play({ offers: {}, role: { numbers: { Grade: 80 } } });
  const { world, state } = game.world;
  // The ends lie 5 and 15 seconds ahead. After 7 seconds the first is over and the label must
  // count on to the second; after 17 both are over and the icon is gone.
  await say(() => [5, 15].forEach((seconds, i) => (state.offers![`steps ${i + 1}`]!.end = world.now + seconds)));
  world.turnOn(0);
  await game.pass(7000);
  const { visible } = icon(TIMED_GIFT)!['labTime']!;
  await game.pass(10_000);
  expect([visible, icon(TIMED_GIFT)]).toEqual([true, undefined]);
});

test('the questions of the operator open only as a page of the web', async () => {
  const opened = vi.spyOn(host, 'openLink').mockReturnValue(true);
  const { player } = game.world;
  // Both addresses are tapped, but only the second may reach openLink, so the list of calls holds
  // a single entry.
  for (const url of ['javascript:alert(1)', 'https://example.com/ask']) {
    await say(() => player.push(905, { url, is_open: 1 }));
    icon(SURVEY)!.raise('tap');
    await game.settle();
  }
  await say(() => player.push(905, { url: '', is_open: 0 }));
  expect([opened.mock.calls, icon(SURVEY)]).toEqual([[['https://example.com/ask']], undefined]);
  opened.mockRestore();
});
