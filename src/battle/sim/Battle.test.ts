import { beforeEach, expect, test } from 'vitest';
import { trouble } from '../../engine/core/Clock';
import { eActType } from './record/eActType';
import { field, fillTables, pass } from './field';

beforeEach(() => {
  fillTables();
  trouble.report = (error) => { throw error; };
});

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
  expect(record(8).text).not.toBe(text);
  const last = battle.record.createReport(true)!.cmd.at(-1)!;
  expect(last.a.at(-1)).toEqual([eActType.END, 1]);
});

test('a battle of two who cannot hurt each other is lost when its time is over', () => {
  const battle = field({ a: [{ MaxHp: 1e9 }], b: [{ MaxHp: 1e9 }] });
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
  expect(battle.steps).toBe(60);
  battle.command({ do: 'resume' });
  battle.play();
  still.play();
  expect(JSON.stringify(battle.record.createReport(true))).toBe(JSON.stringify(still.record.createReport(true)));
});
