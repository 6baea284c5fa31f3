import { beforeAll, expect, test } from 'vitest';
import type { HeroSkillGroup } from '../../build/types/tables';
import type { Battle } from '../../src/battle/sim/Battle';
import { DBConfig } from '../../src/battle/sim/rows/DBConfig';
import { skillRows } from '../../src/battle/sim/rows/SkillRow';
import { Conf } from '../../src/framework/config/Conf';
import { drawSetup, LONG_BATTLE } from './draw';
import { battleOf, begin, checkResult, fight, secondsOf, setupOf } from './fight';
import { ready } from './ready';
import { tryBattles } from './trial';

beforeAll(ready);

const textOf = (seed: number) => JSON.stringify(fight(drawSetup(seed)).record.createReport(true));

test('two hundred battles end without a fault', () => {
  const { battles, failures } = tryBattles(1, 200);
  expect([battles, failures]).toEqual([200, []]);
});

test('a seed gives the same record each time, another seed another one', () => {
  const text = textOf(7);
  expect(textOf(7)).toBe(text);
  expect(textOf(8)).not.toBe(text);
});

test('what a client says of a battle is believed when it is so, whatever its player did in it', () => {
  const battle = begin(drawSetup(7, { isAuto: false }));
  for (let step = 0; !battle.isEnd; step++) {
    if (step === 200) battle.command({ do: 'pause' });
    if (step === 220) battle.command({ do: 'resume' });
    if (step % 300 === 299) for (const { info } of battle.entityMgr.getOneSide(false)) battle.command({ do: 'rage', objectId: info._objectId });
    if (step === 1500) battle.command({ do: 'auto', on: true });
    battle.step();
  }
  const claim = { result: battle.result, battle_time: secondsOf(battle), orders: JSON.parse(JSON.stringify(battle.orders)) };
  const played = drawSetup(7, { isAuto: false });
  expect(checkResult(played, claim)).toBe(true);
  expect(checkResult(played, { ...claim, battle_time: claim.battle_time - 1 })).toBe(false);
  expect(checkResult(played, { ...claim, result: 1 - claim.result })).toBe(false);
});

test('equals who heal each other come to an end, and a short battle stays as it is', () => {
  const secondsOfEquals = (nos: readonly number[], ...extra_buffskill: number[]) => {
    const fighters = nos.map((no, i) => ({ no, pos: i + 1, grade: 150, rare: 11 })), setup = setupOf({ fighters }, { fighters }, 1);
    return secondsOf(fight({ ...setup, time: 90_000, display: { ...setup.display, extra_buffskill } }));
  };
  const patient = [1010, 1004, 1005, 1008, 1012], fierce = [1003, 1014, 1006, 1007, 1011];
  expect([secondsOfEquals(patient), secondsOfEquals(patient, LONG_BATTLE) < 90]).toEqual([90, true]);
  const short = secondsOfEquals(fierce);
  expect([short < 25, secondsOfEquals(fierce, LONG_BATTLE)]).toEqual([true, short]);
});

test('a linked hero fights for the camp that he has chosen', () => {
  const setup = drawSetup(7), heroes = setup.heroes.map((hero) => ({ ...hero, HeroNo: 1025, LinkCamp: 2 }));
  expect(battleOf({ ...setup, heroes }).data.teamA.map(({ camp }) => camp)).toEqual([2, 2, 2, 2, 2]);
});

test('a battle of exactly five seconds took five', () => {
  expect(secondsOf({ allTime: 90000, _realTime: 84999.99999999 } as Battle)).toBe(5);
});

test('the actions of all fighters have the hits of their skills, unless a projectile brings them', () => {
  const wrong: string[] = [];
  const look = (skeleton: string, groupId: number) => {
    const levels: HeroSkillGroup[] = Object.values(Conf.HeroSkillGroup[groupId]!).flatMap((byRare) => Object.values(byRare));
    const ids = new Set(levels.flatMap(({ ActMode, SkillList = [], RageSkillList = [] }) => [...ActMode, ...SkillList, ...RageSkillList]));
    for (const id of ids) {
      const row = skillRows.get(id)!, show = Conf.SkillShow[row.conf.ShowConf]!;
      const action = DBConfig.timesOf(DBConfig.find(skeleton), show.name!);
      const flies = show.attack?.some(({ speed, time }) => speed || time);
      const isWhole = flies ? action?.hits === 0 : (action?.hits ?? 0) >= row.hitCount || row.special(3);
      if (!action || !isWhole) wrong.push(`${skeleton} ${id}: ${show.name}`);
    }
  };
  for (const { Modle, SkillGroup = 0 } of [...Object.values(Conf.HeroData), ...Object.values(Conf.MonsterData)]) look(Modle, SkillGroup);
  for (const { Modle, SkillGroup } of Object.values(Conf.HeroTwin)) look(Modle, SkillGroup);
  expect(wrong).toEqual([]);
});
