/*
 * Checks the rules of the legion war: rights, places, clock, heroes used twice, comparing and the
 * wait after saving. Each test starts a new game with four heroes and feeds the models directly,
 * so no window is opened. The server's time is set by `at` and the state of the war by `setWar`;
 * limits that come from Conf are read there, so the tests follow the tables.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { NOON } from '../../../tests/kit/start';
import { time } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { LegionWarActState, LegionWarChallengeState } from './LegionWarConst';
import { LegionWarHelp } from './LegionWarHelp';
import { LegionWarModel } from './LegionWarModel';

const [HOUR, DAY] = [3600, 86_400];
/**
 * Minutes, with the sign of `getTimezoneOffset`: zones east of Greenwich are negative.
 */
const SHANGHAI = -480;
const now = NOON / 1000, midnight = now - 12 * HOUR;
/** The first two are of a kind. */
const list = [1001, 1001, 1002, 1004].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 50, Rare: 4 }));

let game: Game;
beforeEach(async () => {
  game = await play({ heroes: { lastId: 4, list } });
  time.setZone(SHANGHAI);
});
// The zone outlives a single game, so it is taken back after each test.
afterEach(() => time.setZone(null));

const at = (seconds: number) => (GameSceneModel.ins().serverTime = seconds);
const fighting = { act_state: LegionWarActState.Fighting, start_time: midnight, end_time: 0, set_time: 0, points: [] };
/**
 * Starts from a running war that began at midnight; what a test passes in replaces those fields.
 */
const setWar = (more: object) => LegionWarModel.ins().setMainUi({ ...fighting, ...more });

test('only leader and vice leaders set the teams; others are told, if they shall be', () => {
  // Counts the tips and empties the list, so each check sees only its own.
  const told = () => game.told.splice(0).length;
  const answers = [1, 2, 3].map((value) => {
    RoleModel.ins().pushRoleInfoInt({ key: 'ArmyClubPost', value });
    return [LegionWarHelp.checkPermission(false), told(), LegionWarHelp.checkPermission(), told()];
  });
  // Post 1 is refused and told only if `tells` is left at true; posts 2 and 3 may, and hear
  // nothing.
  expect(answers).toEqual([[false, 0, false, 1], [true, 0, true, 0], [true, 0, true, 0]]);
});

test('a team stands in its places, the assist in the last one', () => {
  // `pos` counts from 1, so 2 lands at index 1, while 0 means the assist and lands at index 5. One
  // hero has `hero_no`, the other `heroNo`, as both spellings must be read.
  const heroes = [{ pos: 2, cam: 1, hero_no: 1001, grade: 50, rare: 4 }, { pos: 0, cam: 2, heroNo: 1002, grade: 40, rare: 3 }];
  const slots = LegionWarHelp.formatHeroes(heroes);
  expect(slots.map(({ HeroNo }) => HeroNo || 0)).toEqual([0, 1001, 0, 0, 0, 1002]);
  // Four of the six places stay empty, and only these carry the add icon.
  expect([slots[1]!.isAssist, slots[5]!.isAssist, slots.filter(({ showAddIcon }) => showAddIcon).length]).toEqual([0, 2, 4]);
});

test('truce is from its first hour until its last one begins', () => {
  const { StarHour, EndHour } = Conf.CArmyBattleCnf.UnableDate;
  const isTruce = (hour: number) => {
    at(midnight + hour * HOUR);
    return LegionWarHelp.isTruceTime();
  };
  // The first hour belongs to the truce, `EndHour` no longer does.
  expect([StarHour, EndHour - 1, EndHour].map(isTruce)).toEqual([true, true, false]);
});

test('a day of the war ends where the next one begins, and there is none behind the last', () => {
  const { ActFreTime, BattleDayCnt } = Conf.CArmyBattleCnf, first = midnight + ActFreTime * HOUR;
  setWar({});
  const dayAt = (seconds: number) => {
    at(seconds);
    return LegionWarHelp.getDay();
  };
  // Day 1 lasts up to, but not including, `first + DAY`. One minute earlier is still day 1, that
  // very second is day 2, and after the last day comes -1.
  expect([first + DAY - 60, first + DAY, first + BattleDayCnt * DAY].map(dayAt)).toEqual([1, 2, -1]);
  setWar({ act_state: LegionWarActState.Resting });
  expect(dayAt(first)).toBe(-1);
});

test.each([['Shanghai', SHANGHAI], ['Greenwich', 0], ['New York', 240]])('in %s the next reset is as far away as everywhere', (_, zone) => {
  time.setZone(zone);
  at(now);
  // It is noon. The reset at 5 has passed today, so 5 - 12 + 24 gives 17 hours; 13:30 is still
  // ahead by 1.5 hours.
  expect([LegionWarHelp.leftTime(), LegionWarHelp.leftTime(13, 30)]).toEqual([17 * HOUR * 1000, 1.5 * HOUR * 1000]);
});

test('one hero of a kind, and each spirit, stands in one stronghold; where somebody has fought he stays', () => {
  const teams = [{ owarlist: [{ hero_id: 3, pos: 1 }], own_assist: { hero_id: 2 }, oelflist: [{ id: '7' }] }, {}];
  // The assist of team 1 is hero 2, who has the `HeroNo` 1001. The copy stands for another hero of
  // that kind, so the match must go by `HeroNo` and not by id.
  const copy = { HeroNo: 1001, teamNo: 1 }, { Challenged, UnChallenge } = LegionWarChallengeState;
  const isLocked = (battle_state: number) => {
    setWar({ points: [{ point_no: 1, battle_state }] });
    return LegionWarHelp.isLockedHero(teams, copy, 2);
  };
  // The team's own number is left out of the search, so team 1 doesn't block itself.
  expect([2, 1].map((no) => LegionWarHelp.isUsedHero(teams, copy, no))).toEqual([true, false]);
  expect([UnChallenge, Challenged].map(isLocked)).toEqual([false, true]);
  // Nobody has 1004 in a team, so he is free although stronghold 1 was just set to challenged.
  expect(LegionWarHelp.isLockedHero(teams, { HeroNo: 1004 }, 2)).toBe(false);
  expect([2, 1].map((no) => LegionWarHelp.isLockSpirit(teams, '7', no))).toEqual([true, false]);
});

test('teams are the same by who stands where, whatever their order', () => {
  const saved = [{ owarlist: [{ hero_id: 1, pos: 2 }, { hero_id: 3, pos: 1 }], own_assist: { hero_id: 4 } }];
  const place = (id: number, pos: number) => ({ id, pos }), same = (team: { id: number; pos: number }[], assist = 4) =>
    LegionWarHelp.same([team], [{ id: assist }], saved);
  // In turn: the same places in another order, two heroes swapped, one hero moved, another assist,
  // and a team with nobody, which counts as unchanged.
  expect([
    same([place(3, 1), place(1, 2)]), same([place(3, 2), place(1, 1)]), same([place(3, 1), place(1, 3)]),
    same([place(3, 1), place(1, 2)], 2), same([]),
  ]).toEqual([true, false, false, false, true]);
});

test('who has just saved waits', () => {
  const { AlterTeamTime } = Conf.CArmyBattleCnf;
  setWar({ set_time: now });
  const waits = [now + AlterTeamTime - 1, now + AlterTeamTime].map((seconds) => {
    at(seconds);
    return LegionWarHelp.adjustSaveCd();
  });
  // The wait ends exactly at `AlterTeamTime`, and only the refused attempt raises a tip.
  expect([waits, game.told]).toEqual([[true, false], ['保存调整冷却中，暂时无法调整']]);
});
