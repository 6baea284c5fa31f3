/*
 * Checks when the spirits of a side cast and how soul fire is spent and refilled. The tables are
 * filled before each test, `fight` sets up a battle and collects the casts, and the tests let time
 * pass and compare casts, rests and soul fire. The expected seconds follow from the table numbers
 * here, so changing one of those moves them.
 */
import { beforeEach, expect, test } from 'vitest';
import type { ElfTreesInfo } from '../../../../build/types/tables';
import { type BattlePort, silent } from '../BattlePort';
import type { FightElfData } from '../data/FightTeamData';
import { type Field, field, fillTables, pass } from '../field';
import { eActType } from '../record/eActType';

const skill = {
  ShowConf: 'fire900', DamageType: 2, SelfFx: '1,10', SkillTarget: [12, 5], AiTarget: [1], ReleaseScope: -1,
};
/**
 * His own rest of 15 seconds is longer than the 10 of `SpiritCD`, so the tests can tell which of
 * the two holds a cast back.
 */
const row: ElfTreesInfo = { SkillAppre: 600, Location: '', Score: 0, SkillCD: 15, NormalFire: 2, Skills: [900] };

beforeEach(() => {
  fillTables({
    HeroSkillData: { 900: skill, 901: skill, 902: skill },
    SkillShow: { fire900: { name: 'attack', hurt: [] } },
    SkillHitEff: Object.fromEntries([900, 901, 902].map((id) => [id, { HitEff1: [[2, 100]], GodTime: [300] }])),
    ElfTreesBase: { StartSoul: 4, AddSoul: 1, SoulTime: 12, SoulCD: 5, SoulNum: 2, SpiritCD: 10 },
  });
});

/**
 * Without `confVo` the place is empty, and `ElfSide` leaves it out of `taken`.
 */
const elf = (posId: number, confVo?: ElfTreesInfo, isMonster = false): FightElfData => ({
  objectId: `${isMonster ? 'e' : 'o'}${posId}`, heroId: confVo ? 100 + posId : 0, name: '', posId, isMonster,
  isElf: true, rare: 1, isLock: false, confVo,
  elfCmnSkill: confVo?.Skills ?? [], elfAwakeSkill: confVo?.AwakenSkill ?? [],
  passiveSkill: [], extraPassskills: [], curRage: 0, breakLv: 0, grade: 1, attribute: [0, 100],
});

/** A battle in which only spirits act; `casts` tells who began which skill at which second. */
function fight(ownElfs: FightElfData[], enemyElfs: FightElfData[] = [], more: Field = {}) {
  // Fighters without a rotation start nothing, and their many hit points keep them alive through
  // the spirits' hits.
  const casts: string[] = [], idle = { ackMode: [], MaxHp: 1e6 };
  const onRunElfSkill: BattlePort['onRunElfSkill'] = ({ info, battle: { _duringTime } }, isStarted, skillId) => {
    // The hook is told of more than beginnings; without this check a cast could be listed twice.
    if (isStarted) casts.push(`${info._objectId}:${skillId}@${Math.floor(_duringTime / 1000)}`);
  };
  const battle = field({ a: [idle], b: [idle], ownElfs, enemyElfs, port: { ...silent, onRunElfSkill }, ...more });
  return { battle, casts, elfMgr: battle.elfMgr };
}

test('two spirits cast in turn, and the side waits for whose turn it is', () => {
  const { battle, casts, elfMgr } = fight([elf(1), elf(2, row), elf(3, row)], [elf(1, row, true)]);
  pass(battle, 1000);
  // `splice` empties the list, so the later check sees only newer casts.
  expect(casts.splice(0)).toEqual(['o2:900@0', 'e1:900@0']);
  expect(battle.entityMgr.getEntityByObjID(2)!.info._com._curHp).toBeLessThan(1e6);
  expect(elfMgr.getComSkillLeftSec(false)).toBe(9);
  // The own two alternate every 10 seconds, so each rests 20, more than his 15.
  pass(battle, 30500);
  // The enemy is alone: his own rest is longer than that of the side.
  expect(casts).toEqual(['o3:900@10', 'e1:900@15', 'o2:900@20', 'o3:900@30', 'e1:900@30']);
});

test('a spirit waits for soul fire, and nobody casts before him; refills come late at first', () => {
  const dear = { ...row, NormalFire: 7 };
  const { battle, casts, elfMgr } = fight([elf(1, dear), elf(2, row)], [], { fpA: 1 });
  expect([elfMgr.getSoulFire(false), elfMgr.getSoulFire(true)]).toEqual([5, 4]);
  pass(battle, 11900);
  // The rest goes on counting below zero while nobody casts. The second spirit could pay his 2,
  // but it is not his turn.
  expect([casts, elfMgr.getComSkillLeftSec(false)]).toEqual([[], -12]);
  // The refill at 12 seconds lifts 5 to 7, just the price, and the one at 17 leaves 2. The enemies
  // pay nothing: 4 + 2 + 2 = 8.
  pass(battle, 5200);
  expect([casts, elfMgr.getSoulFire(false), elfMgr.getSoulFire(true)]).toEqual([['o1:900@12'], 2, 8]);
});

test('enough soul fire awakens a spirit, and some comes back', () => {
  const awake = { ...row, AwakeFire: 8, AwakenSkill: [901], AwakeReply: 3 };
  const { battle, casts, elfMgr } = fight([elf(1, awake)]);
  pass(battle, 1000);
  // The 5 is added to the 3 that the first cast left; it does not replace them.
  elfMgr.setSoulFire(false, 5);
  // This ends at 16 seconds, before the refill at 17 would change the sum.
  pass(battle, 15000);
  // 5 - 2 + 5 + 2, and then 8 are paid and 3 given back.
  expect([casts, elfMgr.getSoulFire(false)]).toEqual([['o1:900@0', 'o1:901@15'], 5]);
  expect(battle.record.createReport(true)!.cmd.flatMap(({ a }) => a)).toContainEqual([eActType.ELFFIR, false, 5]);
});

test('spirits stand still while somebody winds up a rage skill', () => {
  const { battle, casts, elfMgr } = fight([elf(1, row)]);
  battle.pauseFight();
  pass(battle, 13000);
  // The refill due at 12 seconds has not come either.
  expect([casts, elfMgr.getSoulFire(false)]).toEqual([[], 5]);
  battle.resumeFight();
  // One step is enough, as the spirit was ready from the start.
  battle.step();
  expect(casts).toHaveLength(1);
});
