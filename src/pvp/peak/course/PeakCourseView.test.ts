/*
 * Plays the course through the real views: a test moves the clock to a day and second of the
 * season, opens the view, and reads what stands on the screen. Messages are either answered in the
 * game or handed straight to PeakModel. Changes are awaited with settle before anything is read,
 * since requests and layout need time to finish.
 */
import { beforeEach, expect, test } from 'vitest';
import { goToPeak } from '../../../../tests/kit/goToPeak';
import { type Game, play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { tapAll } from '../../../../tests/kit/tapAll';
import { PeakCtrl } from '../PeakCtrl';
import { PeakModel } from '../PeakModel';
import type { PeakCourseMapItem } from './PeakCourseMapItem';

/**
 * Seconds since midnight: 12 * 3600.
 */
const NOON = 43_200;
const MATCHES = 1;
const COURSE = 4;
let game: Game;

const titles = () => game.part('list').rows.items.map((_: unknown, i: number) => game.row('list', i).text('labTitle'));

/** The matches of a map, as they are read, by their letters. */
function onMap(): Record<string, string> {
  // Keys are the letters on the slots, so a test can ask for match G without knowing its place
  // among the children.
  const slots = game.part('gpSlots'), all = Array.from({ length: slots.count }, (_, i) => slots.at(i) as PeakCourseMapItem);
  return Object.fromEntries(all.map((slot) => [slot.ui.lblNum.text, new Seen(slot).text()]));
}

// A new game for each test keeps the clock and the model of one from reaching the next.
beforeEach(async () => void (game = await play({}, { account: 'gods' })));

test('on the sixth day the lower bracket comes first; who is still to be won is not told, though the server has sent him', async () => {
  await goToPeak(game, 6, NOON + 100);
  await game.open('PeakMainView', COURSE);
  expect(titles()).toEqual(['败者组第四轮（进行中）', '败者组第五轮（未开始）', '胜者组决赛（进行中）']);
  // The fifth round has not begun, so its match is given the players of the fourth and a result,
  // as if the server had told too early.
  const [fourth, fifth] = game.part('list').rows.items, [{ left, right }] = fourth.arr;
  PeakModel.ins().postCourse({ day: 6, upper: [], lower: [{ ...fifth.arr[0], left, right, result: 1 }] });
  await game.settle();
  const match = new Seen(game.row('list', 0).row('list', 0).visual);
  // In spite of players and result, only the names of the awaited winners may show, with neither
  // video nor score.
  expect([match.text('left'), match.text('right'), match.shows('btnPlay'), match.shows('grpPoint')]).toEqual(
    ['败者组K胜者', '败者组L胜者', false, false],
  );
  // A tap on the untold side must not open a formation, which would give the player away.
  new Seen(match.part('left')).tap('imgEmpty');
  await game.settle();
  expect(game.front).toBe('PeakMainView');
});

test('the maps show how sixteen players fall through both brackets, until one is left', async () => {
  await goToPeak(game, 5, NOON - 10);
  await game.open('PeakMainView', COURSE);
  game.tap('btnSwitch');
  await game.settle();
  const before = onMap();
  // Ten seconds before noon on day 5, A is over, while G still waits for the winners of E and F
  // and shows its time.
  expect([before['A'], before['G']]).toEqual([expect.stringContaining('已结束'), expect.stringMatching(/胜者组E胜者 胜者组F胜者 \d\d\/\d\d 12:00$/)]);
  expect([Object.keys(before).join(''), game.shows('imgCup'), game.shows('champion')]).toEqual(['ABCDEFGO', true, false]);
  // The tab of the open map is tapped again: load asks once, and turn stops before it could ask a
  // second time.
  const asked = game.sent(2734).length;
  game.row('parts', 1).tap();
  await game.settle();
  expect(game.sent(2734).length).toBe(asked + 1);
  await goToPeak(game, 7, NOON + 3700);
  PeakCtrl.ins().sendMap(1);
  await game.settle();
  // The champion's name is the line after the closing bracket; the final, O, must name the same
  // player.
  const [, champion] = /\]\n(.+)/.exec(game.text('champion'))!, { O: final } = onMap();
  expect([final!.includes(champion!), game.shows('imgCup')]).toEqual([true, false]);
});

test('between two seasons the course is that of the last one', async () => {
  await goToPeak(game, 7, NOON + 4300);
  await game.open('PeakMainView');
  await game.open('PeakMainView', COURSE);
  const { sTime, lastStime } = PeakModel.ins();
  expect([sTime! - lastStime!, game.row('list', 0).text('labState'), game.row('days', 0).text()]).toEqual([7 * 86_400, '已结束', '海选\n04月29日']);
  // Tabs count from 0 and the first three are auditions, so tab 3 is the first day of the
  // brackets.
  game.row('days', 3).tap();
  await game.settle();
  expect([titles()[0], game.row('list', 0).row('list', 0).shows('grpPoint')]).toEqual(['胜者组第一轮（已结束）', true]);
});

test('players of an audition are listed by their power', async () => {
  await game.open('PeakCoursePlayerView', 1);
  const powers = game.part('list').rows.items.map(({ roleInfo }: any) => roleInfo.fight);
  expect([powers.length, powers]).toEqual([32, powers.toSorted((a: number, b: number) => b - a)]);
});

test('whatever the player taps in the course or among his matches, he comes back', async () => {
  // This test needs another account, so it replaces the game from beforeEach.
  game = await play({}, { account: 'rich' });
  expect(await tapAll(game, 'PeakMainView', COURSE)).toContain('btnSwitch');
  expect(await tapAll(game, 'PeakMainView', MATCHES)).toEqual(expect.arrayContaining(['btnCheck', 'btnArray']));
});
