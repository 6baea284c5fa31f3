/*
 * Checks the star rules against small made-up line-ups. One table holds a rule of each simple
 * kind, and each case changes health or time just past a limit to see which rules give way. The
 * last test covers heroes outside the allowed careers and camps, and a rule id that the table
 * lacks.
 */
import { expect, test } from 'vitest';
import { JingJieTBRuleHelper } from './JingJieTBRuleHelper';

const rules = {
  1: { Desc: '', Living: 2 }, 2: { Desc: '', Fallen: 0 }, 3: { Desc: '', LeastHp: 50 }, 4: { Desc: '', Seconds: 30 },
  5: { Desc: '', Careers: [1, 2] }, 6: { Desc: '', Camps: [3] },
};
const [LIVING, NOBODY_FELL, HALF, IN_TIME, CAREERS, CAMPS] = [1, 2, 3, 4, 5, 6] as const;

test.each([
  ['all well', [100, 50], 30, [LIVING, NOBODY_FELL, HALF, IN_TIME, CAREERS, CAMPS]],
  ['a little late', [100, 100], 30.1, [LIVING, NOBODY_FELL, HALF, CAREERS, CAMPS]],
  ['one is weak', [100, 49], 1, [LIVING, NOBODY_FELL, IN_TIME, CAREERS, CAMPS]],
  ['one has fallen, and counts still', [100, 0], 1, [IN_TIME, CAREERS, CAMPS]],
])('%s', (_, lives, seconds, holding) => {
  const heroes = new Map(lives.map((CurHp, i) => [`${i}`, { Career: 1 + i, Camp: 3, CurHp, MaxHp: 100 }]));
  const { stars } = new JingJieTBRuleHelper(rules).CalBattleStars(Object.keys(rules).map(Number), heroes, seconds);
  // Integer keys are walked in ascending order, so place i belongs to rule i + 1 and [1, 0, 1]
  // reads as rules 1 and 3.
  expect(stars.flatMap((star, i) => (star ? [i + 1] : []))).toEqual(holding);
});

test('one hero of another career or camp is one too many; a rule without a row never holds', () => {
  // The first hero fits both rules, the second neither: career 3 is not in [1, 2], camp 2 not in
  // [3].
  const heroes = new Map([['1', { Career: 1, Camp: 3, CurHp: 1, MaxHp: 1 }], ['2', { Career: 3, Camp: 2, CurHp: 1, MaxHp: 1 }]]);
  expect(new JingJieTBRuleHelper(rules).CalBattleStars([CAREERS, CAMPS, 99], heroes, 0).stars).toEqual([0, 0, 0]);
});
