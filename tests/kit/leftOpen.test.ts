/*
 * Puts the sandbox clock shortly before a game day or contest changes, opens windows through the
 * kit's game object, lets the border pass and looks at what they show. Where a window should stay,
 * its text must have changed and must equal the text after closing and reopening. Where it should
 * go, it must be gone with a single notice. One table jumps the clock by a whole day instead of
 * letting the time run.
 */
import { expect, test } from 'vitest';
import { gameDay, nextWeek } from '../../sandbox/pve/days';
import type { State } from '../../sandbox/slice';
import { DAY, HOUR } from '../../src/framework/util/seconds';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import type { WindowName } from '../../src/framework/view/windows';
import { CfmType } from '../../src/hero/playback/HeroPlayCfmData';
import { play } from './play';

/** Before five in the morning, in seconds, and how long the window stays open, in milliseconds. */
const BEFORE = 10;
const OPEN = 15_000;
/**
 * Ten of these 62 seconds pass before the border, so the windows have some fifty seconds after it
 * to close.
 */
const MINUTE = 62_000;
/** So long before five in the morning, in seconds. */
const MIDNIGHT = 5 * 3600;

/** What is used up today. */
type Used = (today: { day: number }) => { [K in keyof State]?: Partial<State[K]> };

test.each<[WindowName, string, Used, ...args: unknown[]]>([
  ['BraveFightMainView', 'labLeft', (today) => ({ brave: { ...today, paid: 2 } })],
  ['StarDomainView', 'labTimes', (today) => ({ starDomain: { ...today, times: 1 } })],
  ['MercenaryView', 'labTime', () => ({})],
  ['CadvRankPanel', 'groupBg', () => ({})],
  ['DreamLandBossView', 'labChance', (today) => ({ dreamland: { ...today, today: 2 } })],
  ['HeroPlayBackConfirmView', 'labLeft', (today) => ({ resets: { ...today, used: 2 } }), { type: CfmType.FREE_RESET, needNum: 0 }],
  ['DreamLandBossNowRankView', 'groupBg', () => ({}), 1, 1],
])('%s, left open until the next day begins, shows the same as opened anew', async (window, part, used, ...args) => {
  // Reads the game that the next line assigns, so it must not be called before play has returned.
  const open = () => game.open(window, ...(args as []));
  const game = await play({ role: { numbers: { Grade: 100 } } }, { account: 'rich' }), { world, state } = game.world;
  // The clock stands ten seconds before the border; the 15 seconds of OPEN then end at least five
  // seconds after it.
  world.turnOn(nextWeek(world) - world.now - BEFORE);
  // Comes after the clock is moved, because gameDay must give the day that is about to end.
  // Stamped with another day, the used-up counts would not belong to today. Only the given fields
  // are overwritten; the rest of the slice stays.
  for (const [name, own] of Object.entries(used({ day: gameDay(world) }))) Object.assign(state[name as keyof State]!, own);
  await open();
  const before = game.text(part);
  await game.pass(OPEN);
  const left = game.text(part);
  Vclose(window);
  await open();
  // The first check keeps the test from passing when the text never changed, as a stale window and
  // a stale reopened one would also be equal.
  expect([left === before, left]).toEqual([false, game.text(part)]);
});

/** On Sunday at five in the morning, and on Saturday at noon: so many hours before the next week. */
test.each<[WindowName, WindowName, number]>([['TeamArenaView', 'TeamAreTeUpView', 24], ['WorldTeamMainView', 'WorldTeamCreateTeamView', 41]])(
  '%s closes with a word when the other contest follows, and takes %s along', async (window, over, hours) => {
    const game = await play({ role: { numbers: { Grade: 100 } } }, { account: 'rich' }), { world } = game.world;
    // With 41 hours, counted back from Monday at five, this is Saturday at 11:59:50; with 24 it is
    // Sunday at 4:59:50.
    world.turnOn(nextWeek(world) - world.now - hours * HOUR - BEFORE);
    await game.settle();
    await game.open(window);
    await game.open(over);
    const before = game.front;
    await game.pass(MINUTE);
    // The list holds exactly one text, so closing two windows must tell the player only once.
    expect([before, Vmgr.getView(window), Vmgr.getView(over), game.told]).toEqual([over, undefined, undefined, ['功能尚未开启']]);
  },
);

test.each<[WindowName, string]>([['GodComeView', 'labBoss'], ['GodComeRankView', 'list'], ['PfLuxuryOrderPanel', 'labTime']])(
  '%s shows the new day to who left it open on a device that slept', async (window, part) => {
    const game = await play({ role: { numbers: { Grade: 100 } } }, { account: 'rich' });
    await game.open(window);
    await game.pass(2000);
    const before = game.text(part);
    // The day goes by in one jump, with no frames between, so a countdown that merely ticks along
    // would not notice it.
    game.world.world.turnOn(DAY);
    await game.pass(2000);
    const left = game.text(part);
    Vclose(window);
    await game.open(window);
    expect([left === before, left]).toEqual([false, game.text(part)]);
  },
);

test('the fame hall, left open until its likes begin, counts them as opened anew', async () => {
  const game = await play({ role: { numbers: { Grade: 100 } } }, { account: 'rich' }), { world } = game.world;
  // Five hours and ten seconds before the week begins is 23:59:50, so midnight falls within OPEN.
  world.turnOn(nextWeek(world) - world.now - MIDNIGHT - BEFORE);
  await game.settle();
  await game.open('PfLuxuryGiftMainView');
  const before = game.shows('grpLikes');
  await game.pass(OPEN);
  expect([before, game.shows('grpLikes'), game.text('lblLikes')]).toEqual([false, true, '可点赞次数:3/3']);
});
