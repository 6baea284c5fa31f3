/*
 * Checks one course of 32 entrants, built once and shared by all tests: its timetable against the
 * game table, the results of auditions and brackets, and the moments when battles are told.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../src/framework/util/seconds';
import { tables } from '../../data';
import { courseOf, endOf, FINAL, isOver, knownAt, matchOf, placesOf, SLOTS, toldAt, toldBattles } from './course';

const NOON = DAY / 2;
/**
 * Strength falls evenly with the id: power from 3000 down to 1140, each of the three teams from
 * 1000 down to 380.
 */
const entrants = Array.from({ length: 32 }, (_, i) => ({ id: i + 1, power: 3000 - 60 * i, teams: Array(3).fill(1000 - 20 * i) }));
const course = courseOf(1_714_320_000, entrants);

test('the timetable that players see says of each match when it is played, and from when on its sides are known', () => {
  // The table counts days from 1, so a moment within the first 24 hours is day 1.
  const moment = (at: number) => ({ day: Math.floor(at / DAY) + 1, sec: at % DAY });
  for (const { group, no, day, sheet } of SLOTS) {
    const match = matchOf(course, group, no), row = tables.LeagueChampionPromotedName[day]?.[sheet]?.[group]?.[1000 + no];
    expect([no, row?.Time, row?.ShowCfg]).toEqual([
      no, { ...moment(match.start), duration: endOf(match) - match.start },
      { left: moment(knownAt(course, match, 0)), right: moment(knownAt(course, match, 1)) },
    ]);
  }
});

test('sixteen leave the auditions, and who is beaten twice in the brackets is out', () => {
  const { standings, matches } = course, last = standings.at(-1)!;
  // Five rounds among 32 split them by wins as 1, 5, 10, 10, 5, 1; those with three or more are 1
  // + 5 + 10 = 16.
  expect([5, 4, 3, 2, 1, 0].map((count) => last.filter(({ wins }) => wins === count).length)).toEqual([1, 5, 10, 10, 5, 1]);
  expect(matches.filter(({ group }) => !group).every(({ sides }) => sides[0].id !== sides[1].id)).toBe(true);
  const lost = new Map<number, number>();
  // Auditions have group 0 and are skipped, so only defeats in the brackets count.
  for (const { group, sides, winner } of matches) if (group) lost.set(sides[1 - winner]!.id, (lost.get(sides[1 - winner]!.id) ?? 0) + 1);
  const final = matchOf(course, 2, FINAL), [champion, second, third] = placesOf(course, Infinity);
  expect([champion!.id, second!.id]).toEqual([final.sides[final.winner].id, final.sides[1 - final.winner]!.id]);
  expect([lost.size, Math.max(...lost.values()), lost.get(third!.id)]).toEqual([expect.any(Number), 2, expect.any(Number)]);
  expect(new Set(placesOf(course, Infinity)).size).toBe(32);
});

test('battles are told with their bout, and on the last two days one by one', () => {
  const early = matchOf(course, 1, 1), late = matchOf(course, 1, 7);
  const told = (match: typeof early, second: number) => toldBattles(match, match.start + second);
  // A bout brings three battles at once: none at 599 seconds, three at 600, nine at 1800.
  expect([599, 600, 1800].map((second) => told(early, second))).toEqual([0, 3, 9]);
  expect([399, 400, 500, 600, 1000].map((second) => told(late, second))).toEqual([0, 1, 2, 3, 4]);
  // The late match starts at noon of the sixth day, its first battle is told 400 seconds later,
  // and it is over after exactly 1800.
  expect([toldAt(late, 0) - 5 * DAY - NOON, isOver(late, late.start + 1799), isOver(late, late.start + 1800)]).toEqual([400, false, true]);
});
