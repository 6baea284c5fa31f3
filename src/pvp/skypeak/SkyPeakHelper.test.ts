/*
 * Checks where the contest stands at given hours, and which lists of results count as a win for
 * the left side. The clock is mocked for each hour, and the timetable is overwritten once the game
 * has been set up.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Conf } from '../../framework/config/Conf';
import { HOUR } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { play } from '../../../tests/kit/play';
import { SkyPeakHelper } from './SkyPeakHelper';

/** Midnight in China on a Wednesday. */
const MIDNIGHT = Date.UTC(2024, 4, 1, -8) / 1000;

beforeAll(async () => {
  await play();
  // Guessing now runs from 12 to 13 o’clock and the match until 13:30, which the rows below count
  // on.
  Object.assign(Conf.ApexMatchCnf, { GambleTime: 12 * HOUR, GamblePeriod: HOUR, MatchPeriod: HOUR / 2 });
});
const at = (hours: number) => vi.spyOn(utilHooks, 'serverTime').mockReturnValue(MIDNIGHT + hours * HOUR);
const until = (hours: number) => MIDNIGHT + hours * HOUR;

// On day 3 at 14 o’clock the match is over, so the answer is already day 4, whose guessing starts
// at 24 + 12 = 36 hours.
test.each([
  [3, 12.5, { Stage: 1, EndTime: until(13), State: 3 }],
  [3, 13.2, { Stage: 2, EndTime: until(13.5), State: 3 }],
  [3, 14, { Stage: 0, EndTime: until(36), State: 4 }],
  [7, 14, { Stage: 3, EndTime: until(23), State: 7 }],
  [7, 23.5, { IsEnd: true }],
  [0, 12.5, { IsEnd: true }],
])('on day %i at %d o’clock in China the contest is where its timetable says', (day, hour, state) => {
  at(hour);
  expect(SkyPeakHelper.getPeakStateTime(day, until(23))).toEqual(state);
});

test('one fight decides for who has won it, of three it takes two', () => {
  const won = [[1], [2], [1, 2, 1], [1, 2, 2], [1, 1]].map((results) => SkyPeakHelper.hasLeftWon(results));
  expect(won).toEqual([true, false, true, false, true]);
});
