import { expect, test } from 'vitest';
import { Random } from '../../engine/core/random';
import type { Battle } from './Battle';
import { field, fillTables } from './field';

test('battles in slices, one beside the other, are what each is alone', () => {
  fillTables();
  const make = (seed: number) => {
    const team = [{}, { posId: 3, career: 1 }, { posId: 5, career: 3 }].map((one) => {
      return { ackMode: [1, 2], skillList: [2], rageSkillId: [3], curRage: 400, ...one };
    });
    return field({ seed, a: team, b: team });
  };
  const report = (battle: Battle) => JSON.stringify(battle.record.createReport(battle.result === 1));
  const whole = [3, 4].map((seed) => {
    const battle = make(seed);
    battle.play();
    return report(battle);
  });
  const battles = [3, 4].map(make), slices = new Random(1);
  while (!battles.every(({ isEnd }) => isEnd)) {
    for (const battle of battles) for (let n = slices.whole(0, 200); n > 0; n--) battle.step();
  }
  expect(battles.map(report)).toEqual(whole);
  expect(whole[0]).not.toBe(whole[1]);
});
