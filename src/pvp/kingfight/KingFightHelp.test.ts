/*
 * Checks that `season` gives the running season, or else the next, for weeks that end before
 * Sunday and for those that run past it. From Saturday to Tuesday the end's weekday is the
 * smaller, so it must fall in the following week.
 */
import { expect, test, vi } from 'vitest';
import { Conf } from '../../framework/config/Conf';
import { utilHooks } from '../../framework/util/utilHooks';
import { KingFightHelp } from './KingFightHelp';

/**
 * Reads the date as UTC+8 and turns milliseconds into the seconds that `serverTime` uses.
 */
const china = (date: string) => Date.parse(`${date}+08:00`) / 1000;
const at = (wday: number, hour: number) => ({ wday, hour, min: 0 });

// The first of May 2024 is a Wednesday.
test.each([
  ['while it runs', '2024-05-01T12:00', at(1, 5), at(4, 22), ['2024-04-29T05:00', '2024-05-02T22:00']],
  ['after its end', '2024-05-03T12:00', at(1, 5), at(4, 22), ['2024-05-06T05:00', '2024-05-09T22:00']],
  ['before its start', '2024-04-29T04:00', at(1, 5), at(4, 22), ['2024-04-29T05:00', '2024-05-02T22:00']],
  ['over a Sunday, before it', '2024-05-04T12:00', at(6, 5), at(2, 22), ['2024-05-04T05:00', '2024-05-07T22:00']],
  ['over a Sunday, after it', '2024-05-06T12:00', at(6, 5), at(2, 22), ['2024-05-04T05:00', '2024-05-07T22:00']],
  ['between two over Sundays', '2024-05-01T12:00', at(6, 5), at(2, 22), ['2024-05-04T05:00', '2024-05-07T22:00']],
])('the season %s', (_, now, StarDate, EndDate, [start, end]) => {
  // Pins the server's clock, so the result does not depend on the day of the run.
  vi.spyOn(utilHooks, 'serverTime').mockReturnValue(china(now));
  Object.assign(Conf, { KingsFightCnf: { StarDate, EndDate } });
  expect(KingFightHelp.season()).toEqual({ start: china(start!), end: china(end!) });
});
