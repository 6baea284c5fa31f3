/*
 * Plays the championship windows in a simulated game and reads what they show. Each test starts
 * from a fresh `game`, moves it to a day and second with goTo, and lets time run with game.pass,
 * which takes milliseconds. The windows get no help in between, so a test that passes time checks
 * that they keep themselves up to date.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { goToPeak } from '../../../../tests/kit/goToPeak';
import { type Game, play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { until } from '../../../../tests/kit/start';
import { tapAll } from '../../../../tests/kit/tapAll';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import { iconsIn } from '../../../main/icons/fillIcons';
import { PeakIcon } from '../../icons/PeakIcon';
import { PeakModel } from '../PeakModel';

/**
 * Seconds since midnight: 12 × 3600.
 */
const NOON = 43_200;
const COURSE = 4;
const GUESSES = 3;
let game: Game;

const goTo = (day: number, second: number) => goToPeak(game, day, second);

/**
 * The last digit of the clock is cut off, so that a second more or less does not matter: 00:00:58
 * is compared as 00:00:5.
 */
const head = () => {
  const seen = new Seen(game.part('head'));
  return [seen.text('labTitle'), seen.text('labTime').slice(0, -1)];
};

beforeEach(async () => void (game = await play({}, { account: 'rich' })));

test('left open, the window goes by itself through the phases, the settling and on to the next day', async () => {
  await goTo(3, NOON - 5);
  await game.open('PeakMainView', COURSE);
  const seen = [head()];
  // The steps add up to 6, 66, 306, 606 and 1206 seconds from five seconds before noon. So each
  // look falls one second after a change: noon + 1, + 61, + 301, + 601 and + 1201, when nearly the
  // whole next phase is still to count.
  for (const seconds of [6, 60, 240, 300, 600]) {
    await game.pass(seconds * 1000);
    seen.push(head());
  }
  expect(seen).toEqual([
    ['今日比赛即将开始', '距离下一阶段：00:00:0'], ['海选第五轮', '准备阶段：00:00:5'], ['海选第五轮', '竞猜阶段：00:03:5'],
    ['海选第五轮', '战斗阶段：00:04:5'], ['今日比赛结算中', '距离下一阶段：00:09:5'], ['今日比赛已结束', '距离下一阶段：23:39:5'],
  ]);
  // Every change may ask again, but a timer that ran out at once and was set anew would go far
  // over this bound.
  expect(game.sent(2728).length).toBeLessThan(12);
});

test.each([0, 1, 2, 3, 4])('on a device that slept for a day, tab %i shows the same as opened anew', async (tab) => {
  await goTo(2, NOON - 3600);
  await game.open('PeakMainView', tab);
  await game.pass(2000);
  const before = game.text('grpPanel');
  // 2 × 43,200 is the 86,400 seconds of a whole day.
  game.world.world.turnOn(2 * NOON);
  await game.pass(2000);
  const left = game.text('grpPanel');
  Vclose('PeakMainView');
  await game.open('PeakMainView', tab);
  // The first half makes sure that the day has changed the pane, as equal texts would otherwise
  // prove nothing.
  expect([left === before, left]).toEqual([false, game.text('grpPanel')]);
});

test('who leaves it open over the end of a season asks no more than a handful of questions', async () => {
  await goTo(7, NOON + 4190);
  await game.open('PeakMainView', COURSE);
  // Forgets what opening has sent, so that only the minute over the end of the season is counted.
  game.world.sent.length = 0;
  await game.pass(60_000);
  expect([head()[0], game.sent(2728).length < 6]).toEqual(['下届巅峰赛：05月06日', true]);
});

test('who wants no notice today hears of the next one tomorrow', async () => {
  // The spy only notes which window would come up, and none is opened by it.
  const shown = vi.spyOn(WinPushMgr, 'addWin').mockReturnValue(), tell = () => PeakModel.ins().pushWindow({ top: 4, list: [], stime: 0 });
  await goTo(4, NOON - 3600);
  await game.open('PeakPushOpenView', 16);
  // The tick is stored on closing and not on tapping, so both taps are needed.
  game.tap('cb');
  game.tap('btnClose');
  await game.settle();
  tell();
  const today = shown.mock.calls.length;
  await goTo(5, 60);
  tell();
  expect([today, shown.mock.lastCall?.[0].view]).toEqual([0, 'PeakPushOpenView']);
  // The spy would otherwise stay in place for the tests that follow.
  shown.mockRestore();
});

test('the end of a season shows its first three, as many as there are', async () => {
  const best = (rank: number) => ({ rank, uid: rank, name: `第${rank}`, srvname: '云海', photo: '1001', grade: 1, frame: 1, score: 1, model: '1001' });
  // Two players for three places, and the second before the first, so this covers both the sorting
  // and the hidden third place.
  await game.open('PeakPushEndView', { top: 3, stime: 1_717_376_400, list: [best(2), best(1)] } as never);
  expect([game.text('lblName1'), game.text('lblName2'), game.shows('grpInfo3'), game.text('lblTime')]).toEqual(
    ['[云海]第1', '[云海]第2', false, '下届开赛时间：2024-6-3 09:00:00'],
  );
});

test('the invitation to guess leads there, or goes by itself', async () => {
  await game.open('PeakLoginGuessView');
  // Still there after 14 seconds and gone after 16, so it closes in between.
  await game.pass(14_000);
  const before = game.front;
  await game.pass(2000);
  expect([before, game.front]).toEqual(['PeakLoginGuessView', expect.not.stringMatching('PeakLoginGuessView')]);
  await game.open('PeakLoginGuessView');
  game.tap('btnConfirm');
  await until(() => game.front === 'PeakMainView');
  await game.settle();
  expect(game.part('tabs').selectedIndex).toBe(GUESSES);
});

test('the city shows the championship on its last two days until the matches are over', async () => {
  const icon = new PeakIcon(), shown: unknown[] = [];
  // On the sixth day it is gone an hour after noon; on the seventh it is still there one second
  // before that hour is up.
  for (const [day, second] of [[5, NOON], [6, NOON - 7200], [6, NOON], [6, NOON + 3600], [7, NOON + 3599]] as const) {
    await goTo(day, second);
    shown.push(icon.innerVisible);
  }
  expect(shown).toEqual([false, true, true, false, true]);
});

test('its icon counts down to the matches, and goes when they are over', async () => {
  const icon = () => iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find((one) => one instanceof PeakIcon)!;
  const seen: unknown[] = [];
  // Who was there the day before.
  await game.pass(1000);
  // Each start and the 13 seconds passed after it cross a border: noon itself, then the end of the
  // hour after it.
  for (const second of [NOON - 10, NOON + 3590]) {
    await goTo(7, second);
    await game.pass(1000);
    seen.push(icon()['labTime']?.text);
    await game.pass(12_000);
    seen.push(icon().isShown);
  }
  expect(seen).toEqual(['1分后', true, '交战中', false]);
});

test('who taps fast through the rankings sees the one that he has stopped at', async () => {
  await game.open('PeakRankView');
  // Nothing settles between the taps, so answers for tabs already left can arrive while another
  // one is chosen.
  for (const tab of [2, 1, 2]) game.row('tabs', tab).tap();
  await game.settle();
  expect(game.row('list', 0).text('lblNote')).toBe('送出热度');
});

test('whatever the player taps, he comes back', async () => {
  expect(await tapAll(game, 'PeakMainView')).toEqual(expect.arrayContaining(['btnRank', 'btnRew', 'btnShop']));
  expect((await tapAll(game, 'PeakRankView')).length).toBeGreaterThan(2);
  expect((await tapAll(game, 'PeakRecordView')).length).toBeGreaterThan(2);
});
