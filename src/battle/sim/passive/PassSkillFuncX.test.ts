/*
 * Tries the effects of passives by their numbers, mostly through a table of cases. `fight` puts
 * one effect string and one target list into a passive of the owner, builds a battle of two
 * against two and hands back `run`, which raises that passive. For a case the test builds such a
 * battle, lets the case prepare it, calls `run` and compares what the case looks at. The order
 * matters: a preparation may itself raise the passive a first time, and a look may still deal a
 * blow or let time pass. Two longer tests follow a drain and a field over several steps.
 */
import { expect, test } from 'vitest';
import { Attr } from '../attributes';
import { type BaseEntity, Hurt } from '../entity/BaseEntity';
import { field, fillTables, pass } from '../field';
import { skillRows } from '../rows/SkillRow';
import { PassSkillFuncX } from './PassSkillFuncX';
import { Trigger } from './triggers';

/**
 * `more` is spread last, so a row replaces just the fields it names. The 60000 lies beyond the
 * time that the cases let pass, except the one of effect 29, which waits 64000.
 */
const buff = (more: object = {}) => ({ Type: 2, Fx: '0', EndPoint: '2,60000', IsAdd: 1, IsBreak: 1, ...more });

/**
 * The owner and a friend (1, 2) against two enemies (3, 4) who only stand there. The owner has 10000 hit points and an
 * attack of 1000, the others half as much; all have lost half of their hit points and have 400 rage.
 */
function fight(Fx: string, Target: readonly number[] | undefined) {
  // The tables must be filled before the passives are handed out: `addFx` quietly drops an effect
  // whose id has no row, and the battle would then stay untouched. The id 900 can stand for a
  // passive, its effect, a buff and a skill at once because each table has its own ids.
  fillTables({
    PassiveFxData: { 900: { TriggerType: 23, Condition: [], SelfCondition: '1,901', Fx, Target } },
    PassiveSkillData: { 900: { Target: [7], Fx: [900] } },
    BuffData: {
      900: buff({ Kind: 90, SubKind: 5 }), 901: buff({ Type: 1, EndPoint: '5' }), 902: buff({ IsCrtl: 1 }),
      903: buff({ Kind: 91, SubKind: 10001, Fx: '4,2000,1,2', EndPoint: '2,6000' }), 904: buff({ Type: 1 }),
      905: buff({ Type: 1, Fx: '12,0,3,0', IsShield: 1 }), 9113: buff(), 9115: buff(),
      910: buff({ Fx: '60,-50' }), 911: buff({ Fx: '0' }),
    },
    HeroSkillData: { 900: { SkillTarget: [12, 9], SelfFx: '' } },
    HeroCfgData: { CardBuffIds: [904, 901] },
  });
  // `strength` scales attack and hit points but not rage or `Shield`. The expected values thereby
  // tell whose numbers an effect uses: '4,500' heals the owner by 500 and the friend by 250, while
  // '4,5,0,0' heals both by 500.
  const one = (strength: number) => ({
    ackMode: [], Def: 0, Ack: 1000 * strength, MaxHp: 10000 * strength, curHP: 5000 * strength, curRage: 400,
    Shield: 1000, rare: 4, commonSkillId: [11], skillList: [21, 22], rageSkillId: [31],
  });
  const battle = field({ a: [{ ...one(1), passiveSkill: [900] }, one(0.5)], b: [one(0.5), one(0.5)] });
  const find = (id: number) => battle.entityMgr.getEntityByObjID(id)!;
  const [owner, friend, enemy, other] = [find(1), find(2), find(3), find(4)];
  // With shields at 0 a blow goes straight to the hit points. A case that needs a shield sets it
  // in its preparation.
  for (const { info } of [owner, friend, enemy, other]) info._com._lShieldHp = 0;
  // Meets the `SelfCondition` of the passive, which asks for buff 901 on the owner. Without this
  // buff `run` would change nothing.
  owner.buff.addBuff(friend, 901);
  return {
    battle, owner, friend, enemy, other,
    // The keys are object ids as strings. A target list that begins with 0 reaches those healed
    // here, the owner and the first enemy, and not the second one.
    run: () => owner.triggerPassive(Trigger.HEAL_SKILL, { skillType: 2, heals: new Map([['1', 100], ['3', 200]]) }),
  };
}

type Fight = ReturnType<typeof fight>;

const hp = ({ info }: BaseEntity) => info._com._curHp;
/**
 * The start of 400 also shows where a drain stops: '61,2,500,1,10' asks for 500, moves the 400
 * that are there and leaves the enemy at 0, not at -100.
 */
const rage = ({ info }: BaseEntity) => info._com._curRage;
/**
 * Not every loss touches it: in the first case of effect 40 the enemy loses 300 hit points and
 * keeps his shield of 500.
 */
const shield = ({ info }: BaseEntity) => info._com._lShieldHp;
const sum = (one: BaseEntity) => hp(one) + shield(one);
/**
 * Unless `from` is named, the receiver counts as the giver of his own buff.
 */
const give = (to: BaseEntity, id: number, times = 1, from = to) => {
  for (let i = 0; i < times; i++) to.buff.addBuff(from, id);
};
/**
 * Builds a look for the table: it reads one slot that effect `n` has left on the owner. A Map
 * becomes a plain object keyed by object id, so that it can be compared with a literal.
 */
const variable = (n: number, field: 'v0' | 'v1' | 'v2' | 'v3' | 'v4' = 'v2') => ({ owner }: Fight) => {
  const value = owner.info.getPassiveVar(n)[field];
  return value instanceof Map ? Object.fromEntries(value) : value;
};
/**
 * `self` is undefined because a row without a target list reaches its owner.
 */
const friends = [1, 1, 0, 9], enemies = [20, 2, 2], onEnemy = [21, 1, 2], self = undefined;
/**
 * Makes the owner appear in the middle of skill 900 without running it. The row comes from the
 * tables that `fight` filled. With both enemies hit, '25,2,900' gives its buff and '25,3,900' does
 * not.
 */
const casts = ({ owner, enemy, other }: Fight, count = 2) => {
  owner.skill.data.setConf(skillRows.get(900)!, 2);
  owner.skill.data.isRunning = true;
  owner.skill.data.beHitEntitys = [enemy, other].slice(0, count);
};

/** Effect, whom it reaches, what to look at, what it is then, what happened before. */
const cases: [string, readonly number[] | undefined, (f: Fight) => unknown, unknown, ((f: Fight) => void)?][] = [
  // Heals: the owner has 5000 and the friend 2500 before.
  ['3,1000', friends, ({ owner, friend }) => [hp(owner), hp(friend)], [5500, 2750]],
  ['3,1000,20', friends, ({ owner, friend }) => [hp(owner), hp(friend)], [5200, 2700]],
  ['4,500', friends, ({ owner, friend }) => [hp(owner), hp(friend)], [5500, 2750]],
  ['4,5,0,0', friends, ({ owner, friend }) => [hp(owner), hp(friend)], [5500, 3000]],
  ['27,5000,2', friends, ({ friend }) => hp(friend), 3000],
  ['35,1,5000', self, ({ owner }) => hp(owner), 5250],
  ['41,2,900,1,20,1000', self, ({ owner }) => hp(owner), 5400, ({ enemy, other }) => {
    // The two carriers are worth 200 each, hence 5400.
    for (const one of [enemy, other]) give(one, 900);
  }],
  ['41,2,900,1,20,0', self, ({ owner }) => hp(owner), 5000, ({ enemy }) => give(enemy, 900)],
  ['56,10,1', self, ({ owner }) => hp(owner), 5200],
  ['56,-10,0', onEnemy, ({ enemy }) => hp(enemy), 2400],
  ['62,1,900,10,5,2,1', self, ({ owner }) => hp(owner), 5200, ({ enemy }) => give(enemy, 900, 3)],
  ['62,2,90,10,5,0,1', self, ({ owner }) => hp(owner), 5100, ({ enemy }) => give(enemy, 900, 3)],
  ['80,10,3,30', enemies, ({ owner, enemy, other }) => [owner, enemy, other].map(hp), [5300, 2250, 2450]],

  // Damage: the enemies have 2500 before.
  ['10,900,20,91,5', onEnemy, ({ enemy }) => hp(enemy), 2300, ({ owner, friend, enemy }) => {
    // The friend is named as giver here, so the enemy's buff does not count as his own.
    give(enemy, 900, 1, friend);
    give(owner, 903, 2, owner);
  }],
  ['20,2,2,0,900,1,0,2,2', onEnemy, ({ enemy }) => hp(enemy), 2400, ({ enemy }) => give(enemy, 900, 3)],
  ['21,2,0,0,-10,40', onEnemy, ({ enemy }) => hp(enemy), 2100, ({ enemy }) => give(enemy, 900, 3)],
  ['21,2,0,0,2', self, ({ owner }) => hp(owner), 5200, ({ owner }) => give(owner, 900, 3)],
  ['26,50', enemies, ({ enemy, other }) => [hp(enemy), hp(other)], [2250, 2250]],
  ['34,2,10,1,50,1', onEnemy, ({ enemy }) => hp(enemy), 2250],
  ['34,1,10,1,50,2', onEnemy, ({ enemy }) => hp(enemy), 2000],
  ['40,300,0,1,1,10', onEnemy, ({ owner, enemy }) => [hp(enemy), shield(enemy), owner.info.getAttribute_fix(Attr.Ack)],
    [2200, 500, 30], ({ enemy }) => (enemy.info._com._lShieldHp = 500)],
  ['40,300,0,1,1,0,100', onEnemy, ({ enemy }) => hp(enemy), 2050],
  ['52,10,2,90,0,60', onEnemy, ({ enemy }) => hp(enemy), 1900, ({ enemy }) => give(enemy, 900, 3)],
  ['52,10,3,90,0,30', onEnemy, ({ enemy }) => hp(enemy), 1600, ({ enemy }) => give(enemy, 900, 3)],
  ['52,4', onEnemy, ({ enemy }) => hp(enemy), 2300, ({ enemy }) => give(enemy, 900, 3)],
  ['61,2,500,1,10', onEnemy, ({ owner, enemy }) => [rage(owner), rage(enemy), hp(enemy)], [800, 0, 2000]],
  ['61,2,300,1,10', onEnemy, ({ owner, enemy }) => [rage(owner), rage(enemy), hp(enemy)], [700, 100, 2500]],

  // Shields, hit points, attack
  ['30,10', self, ({ owner }) => [hp(owner), owner.info.getAttribute_f(Attr.MaxHp)], [6000, 11000]],
  ['51,4,1,50', friends, ({ owner, friend }) => [shield(owner), shield(friend)], [450, 450]],
  ['53,200', friends, ({ friend }) => shield(friend), 1000],
  ['57,10,1,50', self, ({ owner }) => [shield(owner), owner.info.getAttribute(Attr.Shield)], [1050, 2050]],
  ['72,10,1', friends, ({ friend }) => friend.info.getAttribute_fix(Attr.Ack), 100],
  ['81,900,30', self, ({ owner }) => shield(owner), 300, ({ enemy }) => give(enemy, 900, 2)],

  // Rage: all have 400 before.
  ['5,-25,1', onEnemy, ({ enemy }) => rage(enemy), 300],
  ['9,200,0,1,0,50', enemies, ({ owner, enemy }) => [rage(owner), rage(enemy)], [800, 350]],
  ['9,200,0,2,300', enemies, ({ owner, friend }) => [rage(owner), rage(friend)], [550, 550]],
  ['60,500,900', onEnemy, ({ enemy }) => [rage(enemy), enemy.buff.getBuffNumByID(900)], [0, 1]],
  ['60,100,0,2,900', onEnemy, ({ owner, enemy }) => [rage(enemy), owner.buff.getBuffNumByID(900)], [400, 2],
    ({ enemy }) => enemy.info.setAttribute_f(Attr.Ack, 2000)],
  ['78,900,30', friends, ({ friend }) => rage(friend), 460, ({ owner }) => give(owner, 900, 2)],

  // Buffs
  ['7,2,900', onEnemy, ({ enemy }) => enemy.buff.getBuffNumByID(900), 1, ({ enemy }) => give(enemy, 900, 3)],
  ['13,1,0,900', onEnemy, ({ enemy }) => [enemy.buff.isCtrlBuff(), enemy.buff.getBuffNumByID(900)], [false, 1],
    ({ enemy }) => give(enemy, 902, 2)],
  ['25,2,900', self, ({ owner }) => owner.buff.getBuffNumByID(900), 1, casts],
  ['25,3,900', self, ({ owner }) => owner.buff.getBuffNumByID(900), 0, casts],
  ['29,900,5000,1', self, ({ owner, battle }) => {
    // Buff 900 would have run out after 60000 ms; with the 5000 that the effect adds it lasts
    // until 65000 and is still there at 64000.
    pass(battle, 64000);
    return owner.buff.getBuffNumByID(900);
  }, 1, ({ owner }) => give(owner, 900)],
  ['36,1,1000,500,905,900', self, ({ owner }) => {
    // The blow shows the size of the shield: 500 cost him 300, so it took 200.
    owner.reduceHP(owner.info, 500, Hurt.BUFF);
    return hp(owner);
  }, 4700, ({ owner }) => give(owner, 900, 2)],
  ['43,100,900,200,904', self, ({ owner }) => [900, 904].map((id) => owner.buff.getBuffNumByID(id)), [1, 0],
    ({ owner, run }) => {
      // A loss of 150 lies between the steps of 100 and 200, so buff 900 comes and 904 does not.
      // The passive is raised here and again by the test, yet there is still one buff 900.
      owner.reduceHP(owner.info, 150, Hurt.BUFF);
      run();
    }],
  ['47,905,150', [0], ({ enemy, other }) => [enemy, other].map((one) => {
    // The first enemy was healed by 200, and 150 % of that makes a shield of 300. He loses 200 of
    // the 500, the other enemy all of it.
    one.reduceHP(one.info, 500, Hurt.BUFF);
    return hp(one);
  }), [2300, 2000]],
  ['50,911,1,3,5', self, ({ owner }) => [9113, 9115].map((id) => owner.buff.getBuffNumByID(id)), [1, 0]],
  ['64,1,900,3,2', self, ({ owner }) => owner.buff.getBuffNumByID(900), 2],
  ['67,900,904', self, ({ owner }) => [900, 904].map((id) => owner.buff.getBuffNumByID(id)), [1, 1],
    ({ owner }) => give(owner, 900, 2)],
  ['68,1,90', self, ({ owner }) => {
    // Three were given before the effect and two come after it. That one is left shows that the
    // effect also works against what comes later.
    for (const id of [900, 900]) give(owner, id);
    return owner.buff.getBuffNumByID(900);
  }, 1, ({ owner }) => give(owner, 900, 3)],
  ['73,0,1,0,90,91', onEnemy, ({ enemy }) => enemy.buff.getBuffNumByType(2), 0, ({ enemy }) => {
    for (const id of [900, 903]) give(enemy, id);
  }],
  ['75,10,20,905', enemies, ({ owner }) => {
    // The targets are the enemies, but the shield lands on the owner: it takes 200 of the 500.
    owner.reduceHP(owner.info, 500, Hurt.BUFF);
    return hp(owner);
  }, 4700],
  ['82,900,2,90', onEnemy, ({ enemy }) => enemy.buff.getBuffNumByID(900), 2, ({ enemy }) => give(enemy, 903, 3)],

  // Skills and the field
  ['22,2,1,2', friends, ({ friend }) => friend.info._insertSkills, [22, 22]],
  ['32,2,1,2,900', friends, ({ owner, friend }) => [owner, friend].map(({ info }) => info._insertSkills), [[21], [22]],
    ({ owner }) => give(owner, 900)],
  ['76,30', self, ({ owner }) => [owner.info._insertSkills, variable(76, 'v1')({ owner } as Fight)], [[900], [900, 30]],
    casts],
  ['76,30', self, ({ owner }) => owner.info._insertSkills, []],
  ['83,0,2000', onEnemy, ({ owner }) => owner.skill.getBeHitEntitys().length, 2, (f) => casts(f, 1)],
  ['55,3', self, ({ battle }) => battle.elfMgr.getSoulFire(false) - battle.elfMgr.getSoulFire(true), 3,
    ({ battle: { elfMgr } }) => elfMgr.changeSoulFire(false, elfMgr.getSoulFire(true) - elfMgr.getSoulFire(false))],
  ['45,10,20,100', [25, 1], ({ owner, friend }) => [hp(owner), hp(friend), friend.info._isDied], [4000, 3000, false],
    ({ battle, friend }) => {
      // The loss is far beyond his hit points, so the effect finds him fallen. The owner, standing
      // at 5000, ends with 4000 for bringing him back.
      friend.onHPChange(-1e6);
      pass(battle, 3000);
    }],

  // Values for later
  ['1,10', enemies, variable(1), { 3: 20, 4: 20 }, ({ run }) => run()],
  ['2,10,50', enemies, variable(2, 'v3'), { 3: [10, 50], 4: [10, 50] }],
  ['14,1,2,3,4,5', onEnemy, variable(14, 'v4'), { 3: [[1, 2, 3, 4, 5], [1, 2, 3, 4, 5]] }, ({ run }) => run()],
  ['15,900', self, variable(15, 'v1'), [900, 900], ({ run }) => run()],
  ['19,900,10', onEnemy, variable(19), { 3: 20 }, ({ owner }) => give(owner, 900, 2)],
  ['23,30', onEnemy, variable(23), { 3: 30 }, ({ run }) => run()],
  ['31,0,90,0,40', enemies, variable(31), { 4: 40 }, ({ other }) => give(other, 900)],
  ['46,10', onEnemy, variable(46), { 3: 20 }, ({ run }) => run()],
  ['59,500,900', onEnemy, variable(59), undefined],
  ['59,500', onEnemy, variable(59), { 3: 500 }],
  ['66,10,25', self, variable(66, 'v0'), 25, casts],
  ['71,900,2,300', self, variable(71, 'v1'), [4, 3000], ({ owner }) => give(owner, 900, 2)],
];

test.each(cases)('effect %s on %j', (fx, target, look, expected, before) => {
  const fighting = fight(fx, target);
  before?.(fighting);
  // Where the preparation has called `run` already, this is the second time. So '1,10' adds up to
  // 20, while '23,30' stays at 30.
  fighting.run();
  expect(look(fighting)).toEqual(expected);
});

test('whoever dies of a drain is left with one hit point, and the heal counts from there', () => {
  const { owner, enemy } = fight('80,10,3', onEnemy);
  owner.info._com._curHp = 0;
  // Called directly, without an event. The two nulls stand for passive and event, so effect 80
  // must not read them. The enemy loses 10 % of 2500, and 1 + 250 makes 251.
  PassSkillFuncX[80]!(owner, [80, 10, 3], [enemy], null!, null!);
  expect(hp(owner)).toBe(251);
  owner.info._com._curHp = 0;
  // The enemy now has 2250, of which 10 % are 225. With the last argument set, the one hit point
  // is not added.
  PassSkillFuncX[80]!(owner, [80, 10, 3, 0, 1], [enemy], null!, null!);
  expect(hp(owner)).toBe(225);
});

test('what a field keeps back of heals becomes damage for all enemies, and buffs when it is full', () => {
  // Room for 400; it keeps back half of each heal.
  const { run, owner, enemy, other, battle } = fight('63,910,911,900,5,40,2,50', self);
  run();
  // Half of 600 arrives, 2500 + 300, and the field holds 300. The next heal is halved as well,
  // though there is room for just 100 more.
  enemy.onHealEx(enemy.info, 600);
  expect(hp(enemy)).toBe(2800);
  enemy.onHealEx(enemy.info, 600);
  // Stops shortly before the five seconds of the field are over: no damage yet and no buffs.
  pass(battle, 4900);
  expect([sum(enemy), sum(other), owner.buff.getBuffNumByID(900)]).toEqual([3100, 2500, 0]);
  pass(battle, 200);
  expect([sum(enemy), sum(other), owner.buff.getBuffNumByID(900)]).toEqual([3000, 2400, 2]);
  // The field is gone, so the whole 600 arrives.
  enemy.onHealEx(enemy.info, 600);
  expect(hp(enemy)).toBe(3600);
});
