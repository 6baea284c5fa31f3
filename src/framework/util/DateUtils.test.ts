import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import texts from '../../../game/texts/framework.json';
import { resetEngine, time } from '../../engine';
import { fillLang } from '../config/Lang';
import { DAY, HOUR } from './seconds';
import { utilHooks } from './utilHooks';
import { CommonUtils } from './CommonUtils';
import { DateUtils } from './DateUtils';

/** Minutes from the device's time of day to that of Greenwich. */
const zones = { Shanghai: -480, 'London in summer': -60, 'Los Angeles': 420 };

let now = 0;
const at = (iso: string) => Date.parse(`${iso}+08:00`) / 1000;

beforeAll(() => fillLang(texts));
beforeEach(() => {
  resetEngine();
  utilHooks.serverTime = () => now;
});

describe('a duration in style', () => {
  const long = DAY + HOUR + 61;
  test.each([
    [1, 3725, '01:02:05'],
    [1, long, '25:01:01'],
    [1, 100 * HOUR, '100:00:00'],
    [3, 3900, '05:00'],
    [4, 65, '2分前'],
    [4, DAY + HOUR, '1天前'],
    [5, 65, '1分05秒'],
    [5, 3725, '1小时02分'],
    [5, HOUR + 5, '1小时05秒'],
    [5, 60, '1分'],
    [5, DAY, '1天'],
    [5, long, '1天01小时'],
    [5, 0, ''],
    [51, 65, '1分5秒'],
    [52, DAY + 60, '1天1分'],
    [52, DAY, '1天0分'],
    [7, DAY + 60, '1天0小时'],
    [7, DAY, '24:00:00'],
    [71, 65, '00:01'],
    [71, 5, '05秒'],
    [10, 0, '0分'],
    [10, 1, '1分'],
    [10, DAY, '24小时'],
    [10, DAY + HOUR, '1天'],
    [11, DAY + HOUR, '1天'],
    [12, DAY, '24:00:00'],
    [12, DAY + 60, '1天'],
    [12, 1.5 * DAY + 1800, '1天13小时'],
    [12, 3 * DAY - 1800, '3天'],
    [13, 65, '01:05'],
    [13, long, '25:01'],
    [15, 3725, '62:05'],
    [16, 65, '0小时1分'],
    [16, DAY, '24小时0分'],
    [16, 3 * DAY - 1800, '3天0小时'],
    [17, 3725, '1小时'],
    [17, 0.5, ''],
    [19, long, '1天01:01:01'],
    [19, DAY + 60, '24:01:00'],
    [20, HOUR, '0天1小时'],
    [21, 65, '1分5秒'],
    [21, 3725, '1小时2分'],
    [21, DAY, '1天0小时'],
    [22, 0, '0小时'],
    [22, 3725, '2小时'],
    [2, 65, ''],
    [18, 65, ''],
  ])('%i: %f s is "%s"', (style, seconds, text) => expect(DateUtils.getFormatBySecond(seconds, style)).toBe(text));

  test('8 is a record', () =>
    expect(DateUtils.getFormatBySecond(long, 8)).toEqual({ day: 1, hours: 1, minute: 1, second: 1 }));
});

describe.each(Object.entries(zones))('on a device in %s', (_, zone) => {
  beforeEach(() => time.setZone(zone));

  test.each([
    [1, '03月07日'],
    [2, '09:05:03'],
    [3, '03月07日09:05'],
    [4, '2024.3.7'],
    [41, '2024-3-7'],
    [5, '03.07'],
    [6, '3-7 09:05'],
    [7, '2024-3-7 09:05:03'],
    [8, '2024-3-7\n09:05:03'],
    [9, '09:05'],
    [10, ''],
  ])('a moment in style %i is "%s"', (style, text) =>
    expect(DateUtils.getFormatByTimeStamp(at('2024-03-07T09:05:03'), style)).toBe(text),
  );

  test('the day has as much left as in the game', () => {
    now = at('2024-03-07T23:59:59');
    expect(DateUtils.getDayLeftTimeMs(now * 1000)).toBe(1000);
    expect(DateUtils.getDayLeftTimeMs((now + 1) * 1000)).toBe(DAY * 1000);
    expect(DateUtils.getDayLeftSec()).toBe(DAY - 1);
  });

  // A Tuesday at 04:00, when it is still Monday in Europe.
  test.each([
    ['today at midnight', () => DateUtils.getTodaySomeTimeMs(24, 0, 0), '2024-03-06T00:00:00'],
    ['Monday of this week', () => DateUtils.getTimeAtWeek(1, 10, 30, 0, 0), '2024-03-04T10:30:00'],
    ['Monday of the next', () => DateUtils.getTimeAtWeek(1), '2024-03-11T00:00:00'],
    ['Sunday of the last', () => DateUtils.getTimeAtWeek(7, 0, 0, 0, -1), '2024-03-03T00:00:00'],
  ])('%s is as far away as in the game', (_name, aligned, moment) => {
    now = at('2024-03-05T04:00:00');
    expect(aligned() - DateUtils.alignTimeZone(now) * 1000).toBe((at(moment) - now) * 1000);
  });

  test.each([
    ['today', () => DateUtils.dayStart(), '2024-03-10T00:00:00'],
    ['Monday of this week', () => DateUtils.weekTime(1, 5), '2024-03-04T05:00:00'],
    ['Thursday of the next', () => DateUtils.weekTime(4, 22, 30, 1), '2024-03-14T22:30:00'],
  ])('%s in seconds of the server', (_name, seconds, moment) => {
    now = at('2024-03-10T04:00:00') + 0.5;
    expect(seconds()).toBe(at(moment));
  });
});

test('only a day of the server and the same day go by the device', () => {
  now = at('2024-03-07T09:00:00');
  utilHooks.serverOpenDay = () => 10;
  time.setZone(zones['Los Angeles']);
  expect(DateUtils.getSeverDayDate(12)).toBe('03月08日');
  expect(DateUtils.getIsSameDay(now, at('2024-03-07T16:00:00'))).toBe(false);
});

test.each([
  ['{3}:{2}', '25:01'],
  ['{4}天{3}:{2}:{1}', '1天01:01:01'],
  ['{1}', '90061'],
])('"%s" is filled', (template, text) => {
  expect(DateUtils.fillTimeToStr((DAY + HOUR + 61) * 1000, template)).toBe(text);
});

test('weekdays and clock times', () => {
  expect([7, 1, 6].map(DateUtils.getDayStr)).toEqual(['日', '一', '六']);
  expect([DateUtils.getTimeStr(9, 5, 3), DateUtils.getTimeStr(9, 5, 0)]).toEqual(['09:05:03', '09:05']);
});

test('the day before is the day before when the clocks go forward, too', () => {
  const change = Date.parse('2024-03-10T02:00:00-08:00');
  vi.spyOn(time, 'zone').mockImplementation((moment = 0) => (moment < change ? 480 : 420));
  now = Date.parse('2024-03-11T00:10:00-07:00') / 1000;
  utilHooks.serverOpenDay = () => 10;
  expect([CommonUtils.getDailyKey(), DateUtils.getSeverDayDate(9)]).toEqual(['2024.3.10', '03月10日']);
});
