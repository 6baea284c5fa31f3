/*
 * Pins down the timetable and the display helpers of the championship with a fixed season and a
 * mocked server time. Moments are written as a day of the season and the seconds after its
 * midnight, then turned into timestamps. The model and the configuration tables are shared by the
 * tests, so a test that changes them for its own case puts the values back.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { BitmapLabel, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { DAY } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { RoleModel } from '../../role/RoleModel';
import { PeakHelper } from './PeakHelper';
import { PeakModel } from './PeakModel';
import { Phase, Stage } from './stageOf';

const NOON = DAY / 2;
/** Monday at midnight in China, and the end of the season on Sunday. */
const START = Date.UTC(2024, 3, 29, -8) / 1000;
/**
 * Sunday at 13:10, that is 4200 seconds after noon on the seventh day.
 */
const END = START + 6 * DAY + NOON + 4200;
const { TZ } = process.env;

/**
 * Days count from 1, so day 1 adds nothing to the start.
 */
const at = (day: number, second: number) => START + (day - 1) * DAY + second;
const now = (moment: number) => vi.spyOn(utilHooks, 'serverTime').mockReturnValue(moment);

beforeAll(async () => {
  await play();
  PeakModel.ins().pushLoginMsg({ stime: START, etime: END });
});
afterEach(() => {
  process.env.TZ = TZ;
});

// The columns are title, day, second, main state, phase, name of the bout and the moment that is
// counted to. A boundary belongs to what follows: second 60 after noon is already the guess, and
// second 1800 is no longer the third bout, which ends there.
test.each([
  ['before the season', 1, -1, Stage.CLOSED, 0, '', at(1, 0)],
  ['its first second', 1, 0, Stage.BEFORE, 0, '', at(1, NOON)],
  ['midnight belongs to the new day', 2, 0, Stage.BEFORE, 0, '', at(2, NOON)],
  ['the first audition', 1, NOON, Stage.MATCHES, Phase.PREPARE, '海选第一轮', at(1, NOON + 60)],
  ['its guesses', 1, NOON + 60, Stage.MATCHES, Phase.GUESS, '海选第一轮', at(1, NOON + 300)],
  ['the last second of the third', 1, NOON + 1799, Stage.MATCHES, Phase.FIGHT, '海选第三轮', at(1, NOON + 1800)],
  ['settling', 1, NOON + 1800, Stage.SETTLING, 0, '', at(1, NOON + 2400)],
  ['the evening: players count to the next matches', 3, NOON + 1200, Stage.DAY_OVER, 0, '', at(4, NOON)],
  ['the second bout of a bracket', 4, NOON + 900, Stage.MATCHES, Phase.FIGHT, '十六强赛·第二局', at(4, NOON + 1200)],
  ['the last fight of all', 7, NOON + 3300, Stage.MATCHES, Phase.FIGHT, '巅峰总决赛·第三局', at(7, NOON + 3600)],
  ['the end', 7, NOON + 4200, Stage.CLOSED, 0, '', at(1, 0)],
])('%s, in Shanghai and in Los Angeles', (_, day, second, state1, state2, name, counted) => {
  // The same moments are judged under two time zones, as the timetable must not depend on where
  // the device is.
  const shown = ['Asia/Shanghai', 'America/Los_Angeles'].map((zone) => {
    process.env.TZ = zone;
    const stage = PeakHelper.stageOf(at(day, second), START, END);
    return [stage.state1, stage.state2, PeakHelper.boutName(stage), stage.counted];
  });
  expect(shown).toEqual([[state1, state2, name, counted], [state1, state2, name, counted]]);
});

test('seconds between the last bout and the end of the matches are settling', () => {
  const row = Conf.LeagueChampionArrange[1]! as { EndTime: number };
  // Moves the end of the matches past the last bout, which is over at 1800, so that 1850 falls
  // into the gap between them.
  row.EndTime += 100;
  const { state1 } = PeakHelper.stageOf(at(1, NOON + 1850), START, END);
  // The row belongs to the shared table. It is put back before the check, so that a failure can't
  // spoil the tests that follow.
  row.EndTime -= 100;
  expect(state1).toBe(Stage.SETTLING);
});

test('a fight of the last two days tells a battle at each third', () => {
  // On day 6 a third lasts 100 seconds: 300 and 399 both lead to 400, while 400 itself already
  // leads to 500. Day 5 has no thirds, and at 100 on day 6 the fight has not begun.
  const next = [[5, 350], [6, 300], [6, 399], [6, 400], [7, 599], [6, 100]].map(([day, second]) => {
    now(at(day!, NOON + second!));
    const third = PeakHelper.nextThird();
    // Counted from noon; an undefined third passes through as it is.
    return third && third - at(day!, NOON);
  });
  expect(next).toEqual([undefined, 400, 400, 500, 600, undefined]);
});

// Days are rounded up, so exactly one day after the start is still day 1 and one second more is
// day 2. The start itself and anything after seven full days give 0.
test.each([[0, 0], [1, 1], [DAY, 1], [DAY + 1, 2], [7 * DAY, 7], [7 * DAY + 1, 0]])('%i seconds into the season it is day %i', (passed, day) => {
  now(START + passed);
  expect(PeakHelper.getDay()).toBe(day);
});

test('the timetable of the auditions shows the last season between two', () => {
  const model = PeakModel.ins(), week = 7 * DAY;
  // Bouts last 600 seconds, so at 700 the first is over, the second runs and the third is to come.
  now(at(1, NOON + 700));
  expect(PeakHelper.getAuditionData([1, 2])).toEqual([
    { date: '12:00-12:10', round: '海选第一轮', state: 3, sheet: 1 }, { date: '12:10-12:20', round: '海选第二轮', state: 2, sheet: 2 },
    { date: '12:20-12:30', round: '海选第三轮', state: 1, sheet: 3 }, { date: '12:00-12:10', round: '海选第四轮', state: 1, sheet: 4 },
  ]);
  // The season now lies a week ahead. The time set next is before its start, so the dates come
  // from the last season, whose third day is the first of May.
  Object.assign(model, { sTime: START + week, eTime: END + week, lastStime: START });
  now(END + 1);
  expect([PeakHelper.getAuditionData([3], true), PeakHelper.isOpen]).toEqual([
    [{ date: '05月01日\n12:00-12:10', round: '海选第五轮', state: 3, sheet: 5 }], false,
  ]);
  Object.assign(model, { sTime: START, eTime: END, lastStime: undefined });
});

test('matches have their names, letters and slots; one that nobody knows has none', () => {
  // Silences the console and counts its calls: only the place [9], which has no name, may report
  // an error.
  const error = vi.spyOn(console, 'error').mockReturnValue(), label = new BitmapLabel();
  PeakHelper.setGroupNum(false, 15, label);
  const names = [[4, 1, 2], [1, 2, 0, 2], [9]].map((place) => PeakHelper.getSerMatchName(...place));
  expect([names, error.mock.calls.length]).toEqual([['十六强赛', '海选第二轮·一负组', ''], 1]);
  // 64 + 15 is 79, the code of the letter O. Number 15 exists in bracket 2 alone, so bracket 1
  // yields undefined.
  expect([label.text, PeakHelper.getCfgByNo(2, 15)?.Time.day, PeakHelper.getCfgByNo(1, 15)]).toEqual(['O', 7, undefined]);
});

test('the cups of a side follow the last bout that was decided', () => {
  const fight = (result: number) => ({ result }) as never, marks = [1, 2, 3].map(() => new Picture());
  // The numbers after the result name the side that won each battle of the bout.
  const bout = (result: number, ...won: number[]) => ({ result, rList: won.map(fight) }) as never;
  const lit = (side: number, bList?: never[]) => {
    PeakHelper.refState(side, { bList } as never, marks);
    return marks.map(({ source }) => source === 'peak17_png');
  };
  // The third bout is undecided, so the second one counts: side 1 won one battle in it and side 2
  // won two.
  const bouts = [bout(1, 1, 1, 1), bout(2, 2, 1, 2), bout(0, 0, 0, 0)];
  // The order of the calls matters, because they share the marks. The third call has no list and
  // leaves the two cups lit by the second.
  expect([lit(1, bouts), lit(2, bouts), lit(2), lit(1, [bout(0, 0)])]).toEqual([
    [true, false, false], [true, true, false], [true, true, false], [false, false, false],
  ]);
  // The first open bout has index 2. With only decided bouts the search gives -1, which is raised
  // to 0.
  expect([PeakHelper.getMatchIdx(bouts), PeakHelper.getMatchIdx(bouts.slice(0, 2))]).toEqual([2, 0]);
});

test('a gift that is limited by level counts those above a level', () => {
  // A level must be above a threshold to count: 60 still allows 1 and 61 allows 3, just as 100
  // allows 3 and 101 allows 5.
  const limits = [1, 60, 61, 100, 101].map((lv) => {
    vi.spyOn(RoleModel.ins(), 'lv', 'get').mockReturnValue(lv);
    return PeakHelper.giftLimit(5);
  });
  // Gift 1 has no limit, gift 4 has a fixed one whatever the level, and an unknown gift can't be
  // bought at all.
  expect([limits, PeakHelper.giftLimit(1), PeakHelper.giftLimit(4), PeakHelper.giftLimit(99)]).toEqual([[1, 1, 3, 3, 5], -1, 1, 0]);
});
