/*
 * Runs whole battles without a screen and checks the rules a replay depends on: the same seed,
 * teams and orders must give the same report. Time moves only when a test calls step, pass or
 * play, so nothing here waits for a real clock. Reports are compared as text, which catches a
 * difference in any single command. Other tests cover the time limit, pauses, reviving and the
 * idle battle, which goes on without enemies.
 */
import { beforeEach, expect, test } from 'vitest';
import { trouble } from '../../engine/core/Clock';
import { Random } from '../../engine/core/random';
import { Battle } from './Battle';
import { fighter, field, fillTables, pass } from './field';
import { FightType } from './fightTypes';
import { eActType } from './record/eActType';
import { hitBack } from './skill/knocks';

beforeEach(() => {
  fillTables();
  // An error that is reported while a battle runs fails the test instead of passing unseen.
  trouble.report = (error) => { throw error; };
});

/**
 * Builds the battle anew for every call, since a played one cannot start over.
 */
const record = (seed: number) => {
  const battle = field({ seed, a: [{}, { posId: 3 }], b: [{ Ack: 800 }, { posId: 4, Ack: 800 }] });
  battle.play();
  return { battle, text: JSON.stringify(battle.record.createReport(battle.result === 1)) };
};

test('two sides fight until one is empty, the same way from the same seed', () => {
  const { battle, text } = record(7);
  expect(battle.result).toBe(1);
  expect(battle.entityMgr.getOneSide(true)).toEqual([]);
  expect(record(7).text).toBe(text);
  // Another seed must change the report; otherwise the equality above would also hold for a battle
  // that ignores its seed.
  expect(record(8).text).not.toBe(text);
  const last = battle.record.createReport(true)!.cmd.at(-1)!;
  // The report closes with the END act, and its 1 stands for the victory of side a.
  expect(last.a.at(-1)).toEqual([eActType.END, 1]);
});

test('a battle of two who cannot hurt each other is lost when its time is over', () => {
  const battle = field({ a: [{ MaxHp: 1e9 }], b: [{ MaxHp: 1e9 }] });
  // With 1e9 health on both sides nobody falls in time. The battle is still open after 89.9
  // seconds and over after 91.9, and counts as lost for side a.
  pass(battle, 89_900);
  expect(battle.isFinish).toBe(false);
  pass(battle, 2000);
  expect([battle.isEnd, battle.result, battle._realTime]).toEqual([true, 0, 0]);
});

test("a player's pause stops everything, and changes nothing", () => {
  const battle = field(), still = field();
  pass(battle, 1000);
  battle.command({ do: 'pause' });
  for (let i = 0; i < 100; i++) battle.step();
  // One second makes 60 steps; the 100 calls during the pause add none.
  expect(battle.steps).toBe(60);
  battle.command({ do: 'resume' });
  pass(battle, 1000);
  battle.command({ do: 'pause' });
  battle.step();
  battle.play(); // who skips the rest does not wait
  still.play();
  // The battle without any pause is the measure: holding on and going on must leave no trace in
  // the report.
  expect(JSON.stringify(battle.record.createReport(true))).toBe(JSON.stringify(still.record.createReport(true)));
});

const team = (isMonster: boolean, more = {}) => fighter({ isMonster, ...more });
/**
 * The first fighter of side a carries passive 900, which the test below fills with a knock at the
 * start.
 */
const dataOf = (teamB = [team(true), team(true, { posId: 4, isBoss: true })]) => {
  const none = { ownElfs: [], enemyElfs: [], ownMagics: [], enemyMagics: [], fpA: 0, fpB: 0, mapId: '001' };
  return { teamA: [team(false, { passiveSkill: [900] }), team(false, { posId: 3 })], teamB, ...none };
};

test('who walks onto the field fights the same battle as who is put there', () => {
  // Knocks the enemy back at the start: what begins there must not begin a step late.
  fillTables({
    PassiveSkillData: { 900: { Target: [7], Fx: [900] } },
    PassiveFxData: { 900: { TriggerType: 3, Fx: '37,60,100,500', Target: [12, 1] } },
  });
  // Each battle gets its own Random from the same seed; a shared one would hand the second battle
  // other numbers than the first.
  const data = dataOf(), battles = [0, 1, 2].map(() => new Battle(data, { random: new Random(5) }));
  const [skipped, walked, half] = battles as [Battle, Battle, Battle];
  skipped.onEntrance();
  skipped.runFight();
  // The fight begins in the callback, after the walk, whereas the skipped battle starts it by hand
  // right away.
  walked.onEntrance(false, () => walked.runFight());
  const hero = walked.entityMgr.getOneSide(false)[0]!, from = hero._x;
  for (let i = 0; i < 30; i++) walked.step();
  // 30 steps carry the hero 180 to the right, 6 a step.
  expect(hero._x).toBeCloseTo(from + 180);
  half.onEntrance(false, () => half.runFight());
  for (let i = 0; i < 20; i++) half.step();
  // A second call in the middle of the walk, now without a callback, puts the fighters in place at
  // once; the fight is then started by hand.
  half.onEntrance();
  half.runFight();
  for (const battle of battles) battle.play();
  // The number of steps stands before the report, so a fight that begins one step late is noticed
  // even if its commands are the same.
  const [first, ...others] = battles.map(({ record, steps }) => steps + JSON.stringify(record.createReport(true)));
  expect(others).toEqual([first, first]);
});

test('a passive that revives once keeps the battle going', () => {
  fillTables({
    PassiveSkillData: { 900: { Target: [7], Fx: [900] } },
    PassiveFxData: { 900: { TriggerType: 30, Condition: [0], MaxNum: 1, Fx: '45,0,50,0', Target: [0] } },
  });
  // The enemy's 1e6 health makes sure that the own fighter falls again after he has been revived.
  const own = { MaxHp: 2000, passiveSkill: [900] }, battle = field({ a: [own], b: [{ MaxHp: 1e6 }] });
  battle.play();
  const acts = battle.record.createReport(false)!.cmd.flatMap(({ a }) => a);
  const deaths = acts.filter(([code, who, state]) => code === eActType.STATE && who === 'a10' && state === 11);
  // Two deaths and one revival: MaxNum 1 lets the passive work once, and the second death ends the
  // battle as lost.
  expect([deaths.length, acts.filter(([code]) => code === eActType.RELIVE).length, battle.result]).toEqual([2, 1, 0]);
});

test('the idle battle never ends: its heroes walk on to the next enemies', () => {
  const battle = field({ fightType: FightType.IDLE, b: [{ MaxHp: 100 }] });
  pass(battle, 5000);
  // In other battles an empty side would mean the end; here the field stays open until nextRound
  // brings enemies.
  expect([battle.entityMgr.getOneSide(true).length, battle.isFinish]).toEqual([0, false]);
  battle.nextRound([team(true, { objectId: 'next', MaxHp: 100 })], 1000);
  // Slightly longer than the 1000 of the walk, so the camera has arrived when it is looked at.
  pass(battle, 1050);
  expect([battle.camera.x, battle.entityMgr.getOneSide(true)[0]!._x > 720]).toEqual([720, true]);
  pass(battle, 8000);
  expect(battle.entityMgr.getOneSide(true)).toEqual([]);
});

test('idle: who strikes or is knocked back while he walks on arrives, and strikes again', () => {
  const battle = field({ fightType: FightType.IDLE, b: [{ MaxHp: 100 }] }), [hero] = battle.entityMgr.getOneSide(false);
  pass(battle, 5000);
  battle.nextRound([team(true, { objectId: 'next', MaxHp: 3000 })], 800);
  // Half of the 800 has passed, so the knock hits the hero while he is still walking.
  pass(battle, 400);
  hitBack(battle.entityMgr.getOneSide(true)[0]!.skill, hero!, { width: 60, time: 200 });
  pass(battle, 60_000);
  // An empty enemy side proves that he came within reach and struck again; the bound of 1440 shows
  // that he did not walk on without end.
  expect([battle.entityMgr.getOneSide(true), hero!._x < 1440]).toEqual([[], true]);
});

test('what a player orders while they walk in happens at the same time when it is repeated', () => {
  const make = () => new Battle(dataOf(), { random: new Random(5) });
  const played = make();
  played.onEntrance(false, () => played.runFight());
  for (let i = 0; i < 30; i++) played.step();
  // Ordered after 30 steps of walking in, before the fight has begun.
  played.command({ do: 'auto', on: false });
  pass(played, 1000);
  // The order is kept with time 0, the start of the fight: the walk does not count, so a repeat
  // that skips it can give the order at the same moment.
  expect(played.orders).toEqual([[0, { do: 'auto', on: false }]]);
  played.play();
  expect(played.record.createReport(true)!.isManual).toBe(true);
});

test('a battle that is skipped ends, though a pause was ordered in the same moment', () => {
  const battle = field();
  // The pause is ordered without a step in between, so play meets it before anything has happened;
  // a play that obeyed it would never come to an end.
  battle.command({ do: 'pause' });
  battle.play();
  expect(battle.isEnd).toBe(true);
});
