/*
 * Checks the numbers, locks and words that `OreHelper` derives from the config and from
 * `OreModel`. A new game is started before each test, and its main and tier info must have come,
 * for the tests change fields in both. Values of `Conf.OreBattleBase` are put back by the tests
 * that replace them.
 */
import { beforeEach, expect, test } from 'vitest';
import { Conf } from '../../framework/config/Conf';
import { GameSceneModel } from '../../role/GameSceneModel';
import { playOre } from '../../../tests/kit/playOre';
import { NOON } from '../../../tests/kit/start';
import { Access, OreHelper } from './OreHelper';
import { OreCtrl } from './OreCtrl';
import { OreModel } from './OreModel';

beforeEach(async () => {
  const game = await playOre();
  OreCtrl.ins().sendMainInfo();
  OreCtrl.ins().sendGetTierInfo();
  await game.settle();
});

test('a tier yields by the hour, and titles and guilds add their part', () => {
  const before = { ...Conf.OreBattleBase }, rows = OreHelper.getOreTierCnf() as Record<number, object>, row = rows[6]!;
  Object.assign(Conf.OreBattleBase, { OreCountTime: 10 });
  // A new row takes the place of the old one, which stays unchanged and can be put back at the
  // end.
  rows[6] = { ...row, OreRate: 3 };
  Conf.OreBattleGrade[1]!.AddRate = 1500;
  // An hour has 360 steps of 10 seconds, which at 3 each make 1080. An `AddRate` of 1500 in 10000
  // is 15 percent, so the title adds 162; title 0 and guild 0 add nothing.
  expect([OreHelper.getTierPutEarn(6), OreHelper.getTitlePutEarn(6, 1), OreHelper.getTitlePutEarn(6, 0), OreHelper.getGuildPutEarn(6, 0)])
    .toEqual([1080, 162, 0, 0]);
  expect([OreHelper.getTierName(6), OreHelper.getTierName(6, false, ['', '洞天', '化灵'])]).toEqual(['化灵境2层', '化灵']);
  Object.assign(Conf.OreBattleBase, before);
  rows[6] = row;
});

test('tiers are locked by the foreign land first, then by height', () => {
  Object.assign(OreModel.ins().tierInfo!, { tier_cnt: 3 });
  Object.assign(OreModel.ins().mainInfo!, { f_chapter_no: 2, f_gate_no: 3 });
  const access = (tier: number) => OreHelper.getAccess(tier).access;
  // From tier 3 the player can occupy up to two tiers higher, 4 and 5, while 6 and 7 are too high.
  // Tier 8 is too high as well, but the lock of the foreign land is tested first.
  expect([1, 2, 3, 4, 5, 6, 7, 8].map(access)).toEqual([
    Access.SAFE, Access.PLUNDER, Access.PLUNDER, Access.OCCUPY, Access.OCCUPY, Access.TOO_HIGH, Access.TOO_HIGH, Access.LOCKED,
  ]);
  // Tier 6 asks for a place two tiers lower, and the words name that tier 4.
  expect([OreHelper.getAccess(6).told, OreHelper.getAccess(8).told])
    .toEqual(['需先占领洞天境4层或以上可进', '通关【圣神试炼】2-8后可挑战']);
});

test.each([
  [[12, 0, 14, 0], 13, ''],
  [[12, 0, 14, 0], 15, '12:00~14:00点可发起掠夺'],
  [[22, 0, 2, 0], 23.5, ''],
  [[22, 0, 2, 0], 1, ''],
  [[22, 0, 2, 0], 3, '22:00~02:00点可发起掠夺'],
])('with the hours %o a plunder at %f is told "%s"', ([StartHour, StartMin, EndHour, EndMin], hour, words) => {
  const before = Conf.OreBattleBase.BarryTime;
  Object.assign(Conf.OreBattleBase, { BarryTime: { StartHour, StartMin, EndHour, EndMin } });
  // `NOON` is in milliseconds and the server time in seconds. Hours count from noon, so 23.5 lies
  // 41400 seconds after it and 1 lies 39600 before.
  GameSceneModel.ins().serverTime = NOON / 1000 + (hour - 12) * 3600;
  expect(OreHelper.getPlunderTip()).toBe(words);
  Object.assign(Conf.OreBattleBase, { BarryTime: before });
});

test('grades in a row with the same picture are one title', () => {
  // A title is named by its first grade. Grades 3 to 7 share a picture, so 3 gives them all, while
  // 5 begins no title and gives none; 20 stands alone.
  expect([OreHelper.getTitles(), OreHelper.getTitleGradeSecion(3), OreHelper.getTitleGradeSecion(5), OreHelper.getTitleGradeSecion(20)])
    .toEqual([[1, 3, 8, 12, 16, 20], [3, 4, 5, 6, 7], [], [20]]);
});
