/** How `DateUtils` writes a duration, and `showTimeLeft` what is left. */
export const Span = {
  /** "25:01:01" */
  CLOCK: 1,
  /** "05:00" */
  MINUTES: 3,
  /** "2分前" */
  AGO: 4,
  /** "1天01小时", "1小时02分", "1分05秒" */
  PADDED_UNITS: 5,
  /** "1天1小时", "1小时2分", "1分5秒" */
  UNITS: 51,
  /** The same, with the minutes where a day has no hours. */
  ALL_UNITS: 52,
  /** "1天1小时" above a day, else "24:00:00" */
  DAYS_OR_CLOCK: 7,
  /** In numbers, for who writes them himself. */
  FIELDS: 8,
  /** "1天", "24小时", "2分" */
  ROUGH: 10,
  /** "1天" above 24 hours, else "24:00:00" */
  WHOLE_DAYS_OR_CLOCK: 11,
  /** The same with the nearest hour. */
  NEAREST_HOUR_OR_CLOCK: 12,
  /** "01:05": minutes and seconds, or hours and minutes */
  SHORT_CLOCK: 13,
  /** "1小时" */
  LARGEST_UNIT: 17,
  /** "1天01:01:01" above 24 hours, else "24:01:00" */
  DAYS_AND_CLOCK: 19,
  /** "0天1小时" */
  DAYS_AND_HOURS: 20,
  /** "1天0小时", "1小时2分", "1分5秒" */
  TWO_UNITS: 21,
} as const;

/** How it writes a time on the game's clock. */
export const Stamp = {
  /** "03月07日" */
  MONTH_AND_DAY: 1,
  /** "09:05:03" */
  CLOCK: 2,
  /** "03月07日09:05" */
  MONTH_TO_MINUTE: 3,
  /** "2024.3.7" */
  DATE: 4,
  /** "03.07" */
  SHORT_DATE: 5,
  /** "3-7 09:05" */
  DAY_AND_TIME: 6,
  /** "2024-3-7 09:05:03" */
  DATE_AND_TIME: 7,
  /** The same in two lines. */
  TWO_LINES: 8,
  /** "09:05" */
  HOUR_AND_MINUTE: 9,
} as const;
