import { time } from '../../engine';
import { Lang } from '../config/Lang';
import { DAY, HOUR } from './seconds';
import { Span } from './timeStyles';
import { utilHooks } from './utilHooks';

/** Months count from 1. */
export interface DateFields {
  year: number;
  month: number;
  day: number;
  h: number;
  m: number;
  s: number;
}

const two = (n: number) => (n < 10 ? `0${n}` : `${n}`);

/** The calendar of the game, read through the UTC fields of the date. */
const gameDate = (seconds: number) => new Date((seconds + DateUtils.TimeZone * HOUR) * 1000);

const fieldsOf = (date: Date): DateFields => ({
  year: date.getUTCFullYear(),
  month: date.getUTCMonth() + 1,
  day: date.getUTCDate(),
  h: date.getUTCHours(),
  m: date.getUTCMinutes(),
  s: date.getUTCSeconds(),
});

const stamps = {
  1: ({ month, day }: DateFields) => `${two(month)}${Lang.MONTH}${two(day)}${Lang.DAY2}`,
  2: ({ h, m, s }: DateFields) => `${two(h)}:${two(m)}:${two(s)}`,
  3: (at: DateFields) => stamps[1](at) + stamps[9](at),
  4: ({ year, month, day }: DateFields, separator = '.') => [year, month, day].join(separator),
  41: (at: DateFields) => stamps[4](at, '-'),
  5: ({ month, day }: DateFields) => `${two(month)}.${two(day)}`,
  6: (at: DateFields) => `${at.month}-${at.day} ${stamps[9](at)}`,
  7: (at: DateFields) => `${stamps[41](at)} ${stamps[2](at)}`,
  8: (at: DateFields) => `${stamps[41](at)}\n${stamps[2](at)}`,
  9: ({ h, m }: DateFields) => `${two(h)}:${two(m)}`,
};

/**
 * Texts of times and durations, and days and weeks on the server's clock. Times are seconds since 1970, durations
 * seconds; names that end in Ms speak of milliseconds. Players everywhere see the clock of UTC+8.
 */
export class DateUtils {
  static readonly SEC_HOUR = HOUR;
  static readonly SEC_PER_DAY = DAY;
  static readonly MS_PER_SECOND = 1000;
  static readonly MS_PER_MINUTE = 60000;
  static readonly MS_PER_HOUR = 3600000;
  static readonly MS_PER_DAY = 86400000;
  static readonly TimeZone = 8;
  /** Milliseconds of a millisecond, a second, a minute, an hour and a day. */
  static readonly timeArr: readonly number[] = [1, 1000, 60000, 3600000, 86400000];
  static readonly DAYS_PER_WEEK = 7;

  static fullDoubleNum(n: number): string {
    return two(n);
  }

  /** Moves a time so that the device's calendar reads the game's clock. Only such times compare. */
  static alignTimeZone(seconds: number): number {
    return seconds + 60 * (60 * DateUtils.TimeZone + time.zone());
  }

  static getDHMSBySecond(seconds: number, withDays: boolean) {
    const hourst = Math.floor((withDays ? seconds % DAY : seconds) / HOUR);
    return {
      days: Math.floor(seconds / DAY),
      hourst,
      minst: Math.floor((seconds - hourst * HOUR) / 60) % 60,
      secondt: Math.floor((seconds - hourst * HOUR) % 60),
    };
  }

  /** Writes a duration; each style has a function of its own, which says how. */
  static getFormatBySecond(seconds: number, style: 8): ReturnType<typeof DateUtils.getFormatBySecond8>;
  static getFormatBySecond(seconds: number, style?: number): string;
  static getFormatBySecond(seconds: number, style = 1) {
    return durations[style]?.(seconds) ?? '';
  }

  /** "25:01:01" */
  static getFormatBySecond1(seconds: number): string {
    const { hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, false);
    return `${two(hourst)}:${two(minst)}:${two(secondt)}`;
  }

  /** "05:00", without the hours */
  static getFormatBySecond3(seconds: number): string {
    const { minst, secondt } = DateUtils.getDHMSBySecond(seconds, false);
    return `${two(minst)}:${two(secondt)}`;
  }

  /** "2分前" */
  static getFormatBySecond4(seconds: number, maxDays?: number): string {
    return DateUtils.getFormatBySecond10(seconds, maxDays) + Lang.FRONT;
  }

  /** "1天01小时", "1小时02分", "1分05秒": the two largest units */
  static getFormatBySecond5(seconds: number, pad = true, minutesAfterDays = false): string {
    const { days, hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, true);
    const small = (n: number, unit: string) => (n > 0 ? `${pad ? two(n) : n}${unit}` : '');
    if (seconds <= 0) return '';
    if (days) {
      const minutes = minutesAfterDays ? `${pad ? two(minst) : minst}${Lang.MIN}` : '';
      return `${days}${Lang.DAY}${small(hourst, Lang.HOUR) || minutes}`;
    }
    if (hourst) return `${hourst}${Lang.HOUR}${small(minst, Lang.MIN) || small(secondt, Lang.SEC)}`;
    return `${minst ? minst + Lang.MIN : ''}${small(secondt, Lang.SEC)}`;
  }

  /** "1天1小时" above a day, else "24:00:00" */
  static getFormatBySecond7(seconds: number): string {
    return seconds > DAY ? DateUtils.getFormatBySecond20(seconds) : DateUtils.getFormatBySecond1(seconds);
  }

  /** "1天1小时" above a day, else "00:01", and "05秒" below a minute */
  static getFormatBySecond71(seconds: number): string {
    if (seconds > DAY) return DateUtils.getFormatBySecond20(seconds);
    const { hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, false);
    return seconds >= 60 ? `${two(hourst)}:${two(minst)}` : `${two(secondt)}${Lang.SEC}`;
  }

  static getFormatBySecond8(seconds: number) {
    const { days, hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, true);
    return { day: days, hours: hourst, minute: minst, second: secondt };
  }

  /** "1天" above 24 hours, "24小时", "2分" with a begun minute as a whole one */
  static getFormatBySecond10(seconds: number, maxDays = Infinity): string {
    const hours = Math.floor(seconds / HOUR);
    if (hours > 24) return Math.min(maxDays, Math.floor(hours / 24)) + Lang.DAY;
    return hours ? hours + Lang.HOUR : Math.ceil(seconds / 60) + Lang.MIN2;
  }

  /** "1天" above 24 hours, else "24:00:00" */
  static getFormatBySecond11(seconds: number): string {
    const hours = Math.floor(seconds / HOUR);
    return hours > 24 ? Math.floor(hours / 24) + Lang.DAY : DateUtils.getFormatBySecond1(seconds);
  }

  /** "1天13小时" or "2天" to the nearest hour above a day, else "24:00:00" */
  static getFormatBySecond12(seconds: number): string {
    if (seconds <= DAY) return DateUtils.getFormatBySecond1(seconds);
    const hours = Math.round(seconds / HOUR);
    return Math.floor(hours / 24) + Lang.DAY + (hours % 24 ? (hours % 24) + Lang.HOUR : '');
  }

  /** "01:05" in minutes and seconds, from an hour on in hours and minutes */
  static getFormatBySecond13(seconds: number): string {
    const { hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, false);
    return hourst < 1 ? `${two(minst)}:${two(secondt)}` : `${two(hourst)}:${two(minst)}`;
  }

  /** "62:05" in minutes and seconds */
  static getFormatBySecond15(seconds: number): string {
    return `${two(Math.floor(seconds / 60))}:${two(Math.floor(seconds % 60))}`;
  }

  /** "1天0小时" to the nearest hour above a day, else "24小时0分" */
  static getFormatBySecond16(seconds: number): string {
    if (seconds > DAY) return DateUtils.getFormatBySecond20(Math.round(seconds / HOUR) * HOUR);
    const { hourst, minst } = DateUtils.getDHMSBySecond(seconds, false);
    return `${hourst}${Lang.HOUR}${minst}${Lang.MIN}`;
  }

  /** "1小时": the largest unit alone */
  static getFormatBySecond17(seconds: number): string {
    const { days, hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, true);
    if (days > 0) return days + Lang.DAY;
    if (hourst > 0) return hourst + Lang.HOUR;
    if (minst > 0) return minst + Lang.MIN;
    return secondt > 0 ? secondt + Lang.SEC : '';
  }

  /** "1天2时3分4秒" */
  static getFormatBySecond18(seconds: number): string {
    const { day, hours, minute, second } = DateUtils.getFormatBySecond8(seconds);
    return `${day}${Lang.DAY}${hours}${Lang.HOUR2}${minute}${Lang.MIN}${second}${Lang.SEC}`;
  }

  /** "1天01:01:01" above 24 hours, else "24:01:00" */
  static getFormatBySecond19(seconds: number): string {
    if (Math.floor(seconds / HOUR) <= 24) return DateUtils.getFormatBySecond1(seconds);
    return Math.floor(seconds / DAY) + Lang.DAY + DateUtils.getFormatBySecond1(seconds % DAY);
  }

  /** "0天1小时" */
  static getFormatBySecond20(seconds: number): string {
    const { days, hourst } = DateUtils.getDHMSBySecond(seconds, true);
    return `${days}${Lang.DAY}${hourst}${Lang.HOUR}`;
  }

  /** "1天0小时", "1小时2分", "1分5秒" */
  static getFormatBySecond21(seconds: number): string {
    const { days, hourst, minst, secondt } = DateUtils.getDHMSBySecond(seconds, true);
    if (days) return `${days}${Lang.DAY}${hourst}${Lang.HOUR}`;
    return hourst ? `${hourst}${Lang.HOUR}${minst}${Lang.MIN2}` : `${minst}${Lang.MIN2}${secondt}${Lang.SEC}`;
  }

  /** "2小时" with a begun hour as a whole one */
  static getFormatBySecond22(seconds: number): string {
    return Math.ceil(seconds / HOUR) + Lang.HOUR;
  }

  /**
   * Writes a time on the game's clock: 1 "03月07日", 2 "09:05:03", 3 "03月07日09:05", 4 "2024.3.7", 41 "2024-3-7",
   * 5 "03.07", 6 "3-7 09:05", 7 "2024-3-7 09:05:03", 8 the same in two lines, 9 "09:05".
   */
  static getFormatByTimeStamp(seconds: number, style = 1): string {
    return (stamps as Record<number, (at: DateFields) => string>)[style]?.(fieldsOf(gameDate(seconds))) ?? '';
  }

  // By name they write the time of the device.
  static getFormatByTimeStamp1 = (seconds: number) => stamps[1](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp2 = (seconds: number) => stamps[2](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp3 = (seconds: number) => stamps[3](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp4 = (seconds: number, separator = '.') =>
    stamps[4](DateUtils.parseTime2Date(seconds), separator);
  static getFormatByTimeStamp5 = (seconds: number) => stamps[5](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp6 = (seconds: number) => stamps[6](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp7 = (seconds: number) => stamps[7](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp8 = (seconds: number) => stamps[8](DateUtils.parseTime2Date(seconds));
  static getFormatByTimeStamp9 = (seconds: number) => stamps[9](DateUtils.parseTime2Date(seconds));

  /** The calendar of the device at a time. */
  static parseTime2Date(seconds: number): DateFields {
    return fieldsOf(time.local(seconds * 1000));
  }

  /** Fills in "{4}" days, "{3}" hours, "{2}" minutes, "{1}" seconds and "{0}" milliseconds: those that are there. */
  static fillTimeToStr(ms: number, template: string, pad = true): string {
    for (let unit = 4; unit >= 0; unit--) {
      if (!template.includes(`{${unit}}`)) continue;
      const count = Math.trunc(ms / DateUtils.timeArr[unit]!);
      ms -= count * DateUtils.timeArr[unit]!;
      template = template.replace(`{${unit}}`, pad && unit < 4 ? `${count}`.padStart(2, '0') : `${count}`);
    }
    return template;
  }

  /** From a time to the next midnight. */
  static getDayLeftTimeMs(ms: number): number {
    return DateUtils.MS_PER_DAY - sinceMidnightMs(ms);
  }

  /** The seconds of today that have passed. */
  static getDayLeftSec(): number {
    return sinceMidnightMs(utilHooks.serverTime() * 1000) / 1000;
  }

  /** Today at that time, aligned (see `alignTimeZone`), a whole number of seconds from now; hour 24 is midnight. */
  static getTodaySomeTimeMs(h: number, m: number, s: number): number {
    const now = utilHooks.serverTime();
    const passed = Math.floor(sinceMidnightMs(now * 1000) / 1000);
    return (DateUtils.alignTimeZone(now) - passed + h * HOUR + m * 60 + s) * 1000;
  }

  /** The seconds until a time; below 0 once it has passed. */
  static getLeastByTimeStamp(seconds: number): number {
    return seconds - utilHooks.serverTime();
  }

  /** A weekday (1 Monday to 7 Sunday) at that time, so many weeks from this one; aligned (see `alignTimeZone`). */
  static getTimeAtWeek(weekday: number, h = 0, m = 0, s = 0, weeks = 1): number {
    const today = gameDate(utilHooks.serverTime()).getUTCDay() || 7;
    const days = DateUtils.DAYS_PER_WEEK * weeks - today + weekday;
    return DateUtils.getTodaySomeTimeMs(h, m, s) + days * DateUtils.MS_PER_DAY;
  }

  /** When today has begun in the game, in the server's seconds. */
  static dayStart(): number {
    const now = Math.floor(utilHooks.serverTime());
    return now - Math.floor(sinceMidnightMs(now * 1000) / 1000);
  }

  /** A weekday (1 Monday to 7 Sunday) at that time of the game, so many weeks from this one, in the server's seconds. */
  static weekTime(weekday: number, h = 0, m = 0, weeks = 0): number {
    const start = DateUtils.dayStart(), today = gameDate(start).getUTCDay() || DateUtils.DAYS_PER_WEEK;
    return start + (DateUtils.DAYS_PER_WEEK * weeks - today + weekday) * DAY + h * HOUR + m * 60;
  }

  /** What follows "星期": "一" for 1, "日" for 7. */
  static getDayStr(weekday: number): string {
    return weekday === 7 ? Lang.DAY2 : (Lang.NUMBERTOCHINESE[weekday] ?? '');
  }

  static getTimeStr(h: number, m: number, s?: number): string {
    return s ? `${two(h)}:${two(m)}:${two(s)}` : `${two(h)}:${two(m)}`;
  }

  /** The date of a day of the server. */
  static getSeverDayDate(day: number): string {
    return DateUtils.getFormatByTimeStamp1(DateUtils.daysFrom(utilHooks.serverTime(), day - utilHooks.serverOpenDay()));
  }

  /** A time so many days of the device's calendar later: a day can have 23 or 25 hours, but its noon is always there. */
  static daysFrom(seconds: number, days: number): number {
    const { h } = DateUtils.parseTime2Date(seconds);
    return seconds + (12 - h) * HOUR + days * DAY;
  }

  /** Are two times on the same day of the device? */
  static getIsSameDay(a: number, b: number): boolean {
    return DateUtils.getFormatByTimeStamp4(a) === DateUtils.getFormatByTimeStamp4(b);
  }
}

/** How long the game's day has lasted at a time. */
function sinceMidnightMs(ms: number): number {
  return (Math.floor(ms) + DateUtils.TimeZone * DateUtils.MS_PER_HOUR) % DateUtils.MS_PER_DAY;
}

const durations: Record<number, (seconds: number) => unknown> = {
  [Span.CLOCK]: DateUtils.getFormatBySecond1,
  [Span.MINUTES]: DateUtils.getFormatBySecond3,
  [Span.AGO]: (seconds) => DateUtils.getFormatBySecond4(seconds),
  [Span.PADDED_UNITS]: (seconds) => DateUtils.getFormatBySecond5(seconds),
  [Span.UNITS]: (seconds) => DateUtils.getFormatBySecond5(seconds, false),
  [Span.ALL_UNITS]: (seconds) => DateUtils.getFormatBySecond5(seconds, false, true),
  [Span.DAYS_OR_CLOCK]: DateUtils.getFormatBySecond7,
  71: DateUtils.getFormatBySecond71,
  [Span.FIELDS]: DateUtils.getFormatBySecond8,
  [Span.ROUGH]: (seconds) => DateUtils.getFormatBySecond10(seconds),
  [Span.WHOLE_DAYS_OR_CLOCK]: DateUtils.getFormatBySecond11,
  [Span.NEAREST_HOUR_OR_CLOCK]: DateUtils.getFormatBySecond12,
  [Span.SHORT_CLOCK]: DateUtils.getFormatBySecond13,
  15: DateUtils.getFormatBySecond15,
  16: DateUtils.getFormatBySecond16,
  [Span.LARGEST_UNIT]: DateUtils.getFormatBySecond17,
  [Span.DAYS_AND_CLOCK]: DateUtils.getFormatBySecond19,
  [Span.DAYS_AND_HOURS]: DateUtils.getFormatBySecond20,
  [Span.TWO_UNITS]: DateUtils.getFormatBySecond21,
  22: DateUtils.getFormatBySecond22,
};
