import { beforeEach, expect, test } from 'vitest';
import { Random } from '../../../engine/core/random';
import { fillTables } from '../field';
import { asking } from './dataHooks';
import { ParseFightData } from './ParseFightData';
import { genAllSkill, getBreakLv, getSkillGroup } from './skills';
import type { DisplayRecord, OwnHero, StartRecord } from './StartRecord';

const group = {
  ActMode: [1, 2, 1], AckSkillId: [1], SkillList: [2], RageSkillList: [3], SkillPassive: [21], Passive1: [22],
};
const look = { Name: '甲', Camp: 1, Career: 2, Icon: 1, Paint: '', Rare: 1, Modle: 'm900', SkillGroup: 900 };

beforeEach(() => {
  fillTables({
    HeroData: { 900: look, 901: look },
    MonsterData: { 950: { ...look, ExclusiveNo: 70 } },
    HeroSkillGroup: { 900: { 0: { 1: group }, 1: { 3: { ...group, AckSkillId: [4], ActMode: [4] } } } },
    HeroBreak: { 1: { Grade: 20 }, 2: { Grade: 40 } },
    HeroTwin: { 901: { Trigger: [5], SkillGroup: 900, Modle: 'vice' } },
    ExlusiveItems: { 900: { ItemNo: 70 } },
    ExlusiveSkill: { 70: { 0: { SkillList: [12] }, 10: { AckSkillId: [11], Passive2: [31], BreakLv: [0, 0, 2] } } },
    HeroArrayName: { 1: { Name: '' }, 3: { Name: '', Suppress: 1 } },
    MagicBoxDefault: { StartRage: 200, AddRage1: [0, 10, 50], AddRage2: [10, 30, 100], AddRage3: [30, 500, 200] },
    HeroBaseAttr: { 900: { 2: { MaxHp: 1000, Ack: 100 } } },
    HeroGrade: { 5: { MaxHpRate: 20000 } },
    AttrSkillData: {},
  });
});

const hero = (Id: number, HeroNo = 900): OwnHero => ({ Id, HeroNo, Grade: 1, Rare: 1, ExclusiveGrade: -1, attr: { MaxHp: 2000, Ack: 50 } });
const attr = (MaxHp: number) => [{ key: 'Ack', value: 7 }, { key: 'MaxHp', value: MaxHp }];
const parse = (start: StartRecord, display: DisplayRecord = {}, fightType = 1) => {
  const heroInfo = (id: number | string) => [hero(1), hero(2, 901)].find(({ Id }) => Id === id);
  return asking({ heroInfo }, () => ParseFightData.createTeamData(start, display, fightType, new Random(1)));
};

test.each([
  [1000, 1150, 0, 0], [1000, 1160, 0, 3], [1000, 1200, 0, 6], [1000, 1250, 0, 9], [1000, 1600, 0, 30], [9, 900, 0, 30],
  [0, 500, 0, 30], [0, 0, 0, 0], [1000, 1600, 1, 0], [1000, 1600, 3, 30],
])('powers %d and %d in fight type %d: the stronger side takes %d percent less damage', (a, b, type, percent) => {
  expect(ParseFightData.calcSuppress(a, b, type)).toBe(percent);
});

test.each([[1100, 1000, 250, 200], [1000, 1105, 200, 300], [1400, 1000, 400, 200], [9000, 1000, 200, 200]])(
  'powers %d and %d: magic wares begin with %d and %d', (a, b, own, enemy) => {
    expect(ParseFightData.calcMagicRage(a, b, new Random(1))).toEqual([own, enemy]);
  },
);

test('equal powers give more rage to one side by chance', () => {
  const sides = new Set(Array.from({ length: 20 }, (_, i) => `${ParseFightData.calcMagicRage(5, 5, new Random(i))}`));
  expect([...sides].sort()).toEqual(['200,250', '250,200']);
});

test('what was left of the last battle counts: a beaten enemy stays away, an own hero comes with no life', () => {
  const { teamA, teamB, assistA } = parse(
    {
      owarlist: [{ hero_id: 1, pos: 3, i_attr: attr(4000), add_rage: 50 }, { hero_id: 8 }, { hero_id: 2 }],
      ewarlist: [{ enemy_id: 'a', no: 950 }, { enemy_id: 'b', no: 950, i_attr: attr(10) }, { enemy_id: 'c', no: 901 }],
    },
    { ohplist: [{ hero_id: 1, hp: 500 }, { hero_id: 'a', hp: 0 }, { hero_id: 2, hp: 0 }], oragelist: [{ hero_id: 1, rage: 20 }] },
  );
  expect(teamA.map(({ objectId, posId, curHP, curRage }) => [objectId, posId, curHP, curRage])).toEqual([
    // The list names hero 8, whom nobody has.
    [1, 3, 1000, 70], [2, 1, 0, 0], ['2_vice', 1, 0, 0],
  ]);
  expect(teamB.map(({ objectId, curHP, twin }) => [objectId, curHP, twin])).toEqual([
    ['b', undefined, undefined], ['c', undefined, 1], ['c_vice', undefined, 2],
  ]);
  expect(teamA[2]).toMatchObject({ model: 'vice', twin: 2, ackMode: [1, 2, 1], extraPassskills: [] });
  expect(teamA[2]!.attribute).toBe(teamA[1]!.attribute);
  expect(assistA).toBeUndefined();
});

test('attributes come in any order and stand in ours; the stronger side is held back', () => {
  const start = { owarlist: [{ hero_id: 1, i_attr: attr(9) }], own_assist: { hero_id: 1 }, o_badge_skills: [77] };
  const { teamA, assistA, nameB } = parse(start, { fpA: 2000, tscore: 1000, tname: 'T' }, 3);
  expect(teamA[0]!.attribute!.slice(0, 3)).toEqual([{ val: 9, enc: 0 }, { val: 7, enc: 0 }, null]);
  expect([teamA[0]!.suppress, assistA![0]!.isAssist, assistA![0]!.extraPassskills, nameB]).toEqual([30, true, [77], 'T']);
});

test('exclusive items change skills from a break level on, and the rotation with them', () => {
  const skills = (grade: number, breakLv: number, no = 900) => genAllSkill(no, grade, group, breakLv, 1);
  expect(skills(-1, 3)).toEqual({
    ackMode: [1, 2, 1], commonSkillId: [1], skillList: [2], rageSkillId: [3], passiveSkill: [21, 22],
  });
  expect(skills(0, 0, 950)).toMatchObject({ ackMode: [1, 12, 1], skillList: [12], passiveSkill: [21, 22] });
  expect(skills(15, 1)).toMatchObject({ ackMode: [1, 2, 1], passiveSkill: [21, 22, 31] });
  expect(skills(15, 2)).toMatchObject({ ackMode: [11, 2, 11], commonSkillId: [11] });
});

test('a skill group gives the next lower break level and star rank that it names', () => {
  expect([20, 21, 41].map(getBreakLv)).toEqual([0, 1, 2]);
  const first = (breakLv: number, rare: number) => getSkillGroup(900, breakLv, rare)?.AckSkillId[0];
  expect([first(0, 9), first(2, 9), first(2, 2), first(0, 0)]).toEqual([1, 4, 1, undefined]);
});

test('spirits and magic wares stand at their places, and share what their side has in common', () => {
  const { ownElfs, enemyElfs, ownMagics } = parse({
    oelflist: [{ pos: 2, itemNo: 110001, id: 5 }], otrees_grade: 10, oelfbattleack: 30, e_elf_skills: [9],
    omagiclist: [{ pos: 1, magicNo: 1001, id: 6 }], omagicattr: { i_attr: [{ key: 'Ack', value: 10 }] },
    omagicbattleack: 5, omagicboxunlockInfo: [1], o_magic_haloskills: [3], o_extraskills: [4],
  });
  expect(ownElfs.map(({ objectId, heroId, isLock }) => [objectId, heroId, isLock])).toEqual([
    ['oElf1', 0, false], [5, 110001, false], ['oElf3', 0, true], ['oElf4', 0, true],
  ]);
  expect([ownElfs[1]!.attribute![1], ownElfs[0]!.attribute]).toEqual([{ val: 30, enc: 0 }, undefined]);
  expect([enemyElfs[0]!.extraPassskills, enemyElfs[0]!.objectId]).toEqual([[9], 'eElf1']);
  expect(ownMagics.map(({ extraPassskills, isLock }) => [extraPassskills, isLock])).toEqual([
    [[3, 4], false], [[], true], [[], true],
  ]);
  expect(ownMagics[2]!.attribute).toBe(ownMagics[0]!.attribute);
  expect(ownMagics[0]!.attribute![1]).toBe(15);
});

test('an endless battle tells both sides as enemies, and its powers by their scores', () => {
  const start: StartRecord = {
    endlessfight: {
      leftSide: [{ enemy_id: 1, no: 950, score: 40 }], leftAssist: { enemy_id: 2, no: 950, score: 5 }, rightScore: 30,
      extraBuffSkill: [8],
    },
    ewarlist: [{ enemy_id: 3, no: 950 }],
  };
  const data = ParseFightData.createTeamData_Endless(start, 23, new Random(1));
  const told = [...data.teamA, ...data.assistA!, ...data.teamB].map(({ objectId, isMonster }) => [objectId, isMonster]);
  expect(told).toEqual([[1, false], [2, false], [3, true]]);
  expect([data.fpA, data.fpB, data.assistB, data.extraList]).toEqual([45, 30, undefined, [8]]);
});

test('a fighter in a few words has what the tables give him, but for what is said', () => {
  const entry = { objectId: 1, heroId: 900, grade: 5, rare: 2, attri: { Ack: 3 } };
  const { attribute, exclusiveGrade, ackMode } = ParseFightData.createOneByConfig(entry, false, false);
  expect([attribute!.slice(0, 2), exclusiveGrade, ackMode]).toEqual([[2000, 3], -1, [1, 2, 1]]);
});
