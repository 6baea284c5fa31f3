/*
 * Checks whom RuneSpiritArrayHelper picks for a rule and how it deals them to teams. Ids follow
 * the order of the arguments and scores fall with them, so a smaller id is a stronger hero.
 */
import { beforeAll, expect, test } from 'vitest';
import { ready } from '../../../sandbox/battle/ready';
import { Conf } from '../../framework/config/Conf';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { JingJieTBRuleHelper } from '../chapters/JingJieTBRuleHelper';
import { RuneSpiritArrayHelper } from './RuneSpiritArrayHelper';

beforeAll(ready);

/** The first ones are the strongest. */
const heroes = (...nos: number[]) =>
  nos.map((no, i) => Object.assign(new HeroItemInfo(no), { Id: i + 1, Score: 100 - i, Rare: Conf.HeroData[no]!.Rare }));
/**
 * Sorted by number, so that the order of picking does not matter; without the comparison 10 would
 * come before 2.
 */
const ids = (list: readonly HeroItemInfo[]) => list.map(({ Id }) => Id).sort((a, b) => a - b);

test.each([
  ['the strongest of a kind, and as few as it wants', 2, [1001, 1002, 1003, 1009, 1015], [3, 4]],
  ['one who serves two needs comes before a stronger one who serves none', 12, [1003, 1002, 1001, 1004, 1005], [1, 2, 4, 5]],
  ['nobody twice, whatever a copy would bring', 2, [1003, 1003, 1001], [1]],
])('a rule needs %s', (_, rule, nos, needed) => {
  const helper = new RuneSpiritArrayHelper(new JingJieTBRuleHelper(Conf.RuneSpiritConditionData));
  expect(ids(helper.getRuneSpiritArrayHeros([rule], heroes(...nos), 1, 0).ruleHeros)).toEqual(needed);
});

test('teams are alike, who is needed fights himself, and known places are kept', () => {
  const helper = new RuneSpiritArrayHelper(new JingJieTBRuleHelper(Conf.RuneSpiritConditionData));
  const all = heroes(1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1012, 1013);
  // Two teams of 5 and 2 helpers make 12 places for 13 heroes. The reversed input shows that the
  // order given has no effect.
  const { ruleHeros, upHeroAry } = helper.getRuneSpiritArrayHeros([10], all.reverse(), 2, 2);
  expect([ids(ruleHeros), upHeroAry.length]).toEqual([[4], 12]);
  const saved = { owarlist: [{ hero_id: 1, pos: 5 }, { hero_id: 3, pos: 5 }] };
  const { queueTeam: { 0: first, 1: second }, queueAssist } = helper.oneUp(upHeroAry, ruleHeros, [149, 150], [saved]);
  expect([first!.map(({ pos }) => pos).sort(), second!.length]).toEqual([[1, 2, 3, 4, 5], 5]);
  // Heroes 1 and 3 both land in the first team and were both saved at 5; the stronger one keeps
  // it. Ids 1 to 10 fight, which leaves 11 and 12 to help.
  expect([first!.find(({ pos }) => pos === 5), queueAssist]).toEqual([{ id: 1, pos: 5 }, { 0: { id: 11 }, 1: { id: 12 } }]);
});
