/*
 * Checks the rules for heroes on offer: who is locked beside a given line-up, how lists are
 * ordered, and which skeleton a figure gets. The marks are written onto the hero objects
 * themselves, so an expectation about `isChoose` or a refusal reads what the last call of `locked`
 * left behind. Each test waits for `play()` before it touches the tables in Conf.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { ArraySystemHelper as Helper } from './ArraySystemHelper';
import type { OfferedHero } from './OfferedHero';
import { refusalOf } from './refusalOf';
import { sortHero } from './sortHero';

/** Only one hired hero may stand there. */
const REALM = 19;

/**
 * All heroes tie in rank, grade and power unless `more` says otherwise, so a case varies just what
 * it is about.
 */
const hero = (Id: number, HeroNo: number, more: Partial<OfferedHero> = {}): OfferedHero =>
  Object.assign(new HeroItemInfo(HeroNo), { Id, Rare: 4, Grade: 10, Score: 100, trialBattleCnt: 0 }, more);

/** Who may not be chosen beside these. */
function locked(heroes: OfferedHero[], lineup: number[], assists: number[] = [], fightType: number = FightType.CAMPAIGN, all = heroes) {
  // The leading null is an empty place, which the helper has to skip.
  const entries = (ids: number[]) => [null, ...ids.map((id) => ({ id, teamNo: 2 }))];
  // `all` is keyed by id and may hold more heroes than the list, because hero numbers are looked
  // up there.
  Helper.parseHeroList(fightType, heroes, entries(lineup), Object.fromEntries(all.map((one) => [one.Id, one])), entries(assists));
  return heroes.filter(({ isLock }) => isLock).map(({ Id }) => Id);
}

test('a hero number, a lent hero and a used-up trial stand in a line-up once, and the player reads why', async () => {
  await play();
  const twins = [hero(1, 1001), hero(2, 1001), hero(3, 1002)];
  expect([locked(twins, [1]), locked(twins, [], [2]), locked(twins, [])]).toEqual([[2], [1], []]);
  // Heroes 3 and 1 use up the numbers 1002 and 1001. Hero 1 is chosen himself and stays free, so
  // only his twin 2 is locked.
  expect(locked(twins, [3], [1])).toEqual([2]);
  expect(twins.map(({ isChoose, assistType }) => [isChoose, assistType])).toEqual([[true, 1], [false, 0], [true, 0]]);
  expect(refusalOf(twins[1]!, FightType.CAMPAIGN)).toBe(Lang.FIGHT_SAME_ID);
  // The list may show one of them alone, by his rank.
  expect(locked([twins[1]!], [1], [], FightType.CAMPAIGN, twins)).toEqual([2]);

  const lent = [hero(1, 1001, { isMercenary: 1 }), hero(2, 1002, { isMercenary: 1 }), hero(3, 1003, { isMercenary: 2 })];
  // Only a borrowed hero among the fighters counts: as an assist, hero 1 does not lock hero 2, nor
  // does hero 3, whose `isMercenary` is 2.
  expect([locked(lent, [1], [], REALM), locked(lent, [], [1], REALM), locked(lent, [3], [], REALM)]).toEqual([[2], [], []]);
  expect(locked(lent, [1])).toEqual([]);

  // With a MaxUse of 3 a trial hero is locked at a count of 3 and still free at 2.
  Object.assign(Conf.HeroTrialBattles, { [FightType.CAMPAIGN]: { MaxUse: 3 } });
  Conf.HeroTrialCnf.PlayTypes.push(FightType.CAMPAIGN);
  const tried = [hero(1, 1001, { isTrial: true, trialBattleCnt: 3 }), hero(2, 1002, { isTrial: true, trialBattleCnt: 2 })];
  // A used-up trial is locked even while he is chosen; the rule about hero numbers spares those
  // who are.
  expect([locked(tried, [1]), tried[0]!.isChoose]).toEqual([[1], true]);
  expect([refusalOf(tried[0]!, FightType.CAMPAIGN), refusalOf(tried[0]!, 2)]).toEqual(['试用英雄在战役最多战斗胜利3次', Lang.H_TRIAL_UP_TIPS]);
});

test('guests come first, then rank, power, level, camp and number; automatic line-ups place the front row first', async () => {
  await play();
  const list = [
    hero(1, 1001), hero(2, 1001), hero(3, 1002), hero(4, 1001, { Grade: 11 }), hero(5, 1001, { Score: 101 }), hero(6, 1001, { Rare: 5 }),
    hero(7, 1001, { isMercenary: 1 }), hero(8, 1001, { isMercenary: 2 }), hero(9, 1001, { isTrial: true }),
  ];
  // Heroes 4 to 9 each differ from hero 1 in one property, so their places show how much that
  // property weighs.
  expect(list.toSorted(sortHero).map(({ Id }) => Id)).toEqual([9, 8, 7, 6, 5, 4, 3, 1, 2]);
  const careers = [1009, 1004, 1099, 1015, 1001, 1008].map((no, i) => hero(i, no));
  // The later a career stands in `careerPro`, the earlier its hero comes: career 1 has index 3,
  // career 3 has index 0. Number 1099 has no career, gets -1 and comes last.
  expect(careers.sort(Helper.sortPos).map(({ HeroNo }) => Conf.HeroData[HeroNo]?.Career)).toEqual([1, 1, 2, 4, 3, undefined]);
});

test('a skin names its figure once, and some hosts draw none that are small', async () => {
  await play();
  const hero = Conf.HeroData[1001]!, monster = Conf.MonsterData[5001]!;
  const figures = () => [Helper.getArrayModelData(1001, 2), Helper.getArrayModelData(5001, 2), Helper.getArrayModelData(5001)];
  AppVars.isH5SDK = 0;
  // The monster's small name already carries its skin suffix and must not get a second one.
  expect(figures()).toEqual([`${hero.Qmod}_s2`, `${monster.Modle_Q}_s2`, monster.Modle_Q].map((model) => ({ model, isQmod: true })));
  AppVars.isH5SDK = 1;
  expect(figures()).toEqual([`${hero.Modle}_s2`, monster.Modle, monster.Modle].map((model) => ({ model, isQmod: false })));
});
