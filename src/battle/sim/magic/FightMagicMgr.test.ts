/*
 * Runs a short battle to see how the rage of a side's wares grows, is spent on a cast and rises
 * with kills. The fighters have no attack modes, so the changes can be worked out from the table
 * values set before the test.
 */
import { beforeEach, expect, test } from 'vitest';
import type { FightMagicData } from '../data/FightTeamData';
import { field, fillTables, pass } from '../field';
import { eActType } from '../record/eActType';

beforeEach(() => {
  fillTables({
    HeroSkillData: {
      900: {
        ShowConf: 'seal900', DamageType: 2, NeedRage: 500, SelfFx: '1,100', SkillTarget: [12, 5], AiTarget: [1],
        ReleaseScope: -1,
      },
    },
    SkillShow: { seal900: { name: 'attack', hurt: [] } },
    SkillHitEff: { 900: { HitEff1: [[2, 100]], GodTime: [300] } },
    MagicBoxDefault: { StartRage: 0, RageTime: 40, KillRage: 100 },
  });
});

const ware = (posId: number, isMonster = false): FightMagicData => ({
  objectId: `${isMonster ? 'e' : 'o'}${posId}`, heroId: 10 + posId, name: '', posId, isMonster, isMagic: true,
  isLock: false, rageSkillId: [900], starLv: 1, smallStarLv: 0, passiveSkill: [], extraPassskills: [], curRage: 200,
  breakLv: 0, grade: 1, attribute: [0, 1000],
});

test('the main ware casts when its side has the rage, and a kill of any ware adds to it', () => {
  const idle = { ackMode: [], Def: 0 };
  // The first enemy has 100 hit points, for the ware to kill; the second has a million and keeps
  // the battle going.
  const battle = field({
    a: [idle], b: [{ ...idle, MaxHp: 100 }, { ...idle, MaxHp: 1e6 }], ownMagics: [ware(2), ware(1)],
    enemyMagics: [ware(2, true)],
  });
  const { magicMgr } = battle, casts = () => {
    const acts = battle.record.createReport(true)!.cmd.flatMap(({ a }) => a);
    return acts.filter(([code]) => code === eActType.EFF_MAGIC).length / 2;
  };
  expect([magicMgr.getRage(false), magicMgr.getNeedRage(false), magicMgr.getNeedRage(true)]).toEqual([200, 500, 0]);
  // Seven gains of 40 on top of the 200 at the start make 480, still short of the 500 needed.
  pass(battle, 7900);
  expect([magicMgr.getRage(false), casts()]).toEqual([480, 0]);
  pass(battle, 600);
  // 520 less 500, and a kill.
  expect([magicMgr.getRage(false), casts(), battle.stat.get('o1')!.OutPut > 0]).toEqual([120, 1, true]);
  const [helper] = magicMgr.getMagicList(false), [, other] = battle.entityMgr.getOneSide(true);
  // The damage exceeds the million hit points, so this kill, credited to a ware, adds 100 to the
  // 120.
  other!.reduceHP(helper!.info, 1e7, 0);
  expect(magicMgr.getRage(false)).toBe(220);
});
