/*
 * Tests what `readRecord` does with altered records: it refuses some as a whole, and from others
 * it removes only the bad frames and actions. Most cases play a real battle to its end, copy its
 * record through JSON, change one thing and read it back. The last one also replays what is left.
 */
import { beforeAll, expect, test } from 'vitest';
import { field, fillTables } from '../field';
import { eActType } from './eActType';
import { FightCommand } from './FightCommand';
import type { BattleRecord } from './FightRecord';
import { readRecord } from './readRecord';

beforeAll(() => fillTables());

/** The record of a battle as it arrives, after somebody has had his hands in it. */
function tampered(change: (record: any) => void): BattleRecord | null {
  const battle = field({ a: [{}, {}], b: [{}] });
  battle.play();
  // The copy holds plain data as it would arrive, and changing it leaves the battle's own record
  // alone.
  const record = JSON.parse(JSON.stringify(battle.record.createReport(true)));
  change(record);
  return readRecord(record);
}

// One fault in each row, since any one of them must suffice for null.
test.each<[string, (record: any) => void]>([
  ['a map of another folder', (record) => (record.mapId = '../x')],
  ['a skeleton that every object has', (record) => (record.teamA[0].model = '__proto__')],
  ['a place that is none', (record) => (record.teamB[0].posId = 9)],
  ['a fighter without an id', (record) => delete record.teamB[0].objectId],
  ['a hero with a name for a number', (record) => (record.teamB[0].heroId = 'constructor')],
  ['an attribute without end', (record) => (record.teamA[0].attribute[0] = Infinity)],
  ['thirteen on a side', (record) => (record.teamA = Array(13).fill(record.teamA[0]))],
  ['keys that are names of ours', (record) => Object.defineProperty(record.s2lMap, '__proto__', { value: 'a', enumerable: true })],
  ['another version', (record) => (record.v = 2)],
  ['no frames', (record) => delete record.cmd],
])('%s: it is no record', (_, change) => expect(tampered(change)).toBeNull());

test('what an action does not say may be null', () => {
  const acts = [
    [eActType.HP, 'a10', 5, 0, null], [eActType.FLOWMSG, 1, 0, 'a10', null], [eActType.EFF_BUFF, 'a10', null, 'zengyi', null, null, true, null, 'a20'],
  ];
  // The added HP action has null among its three required values, so it alone disappears.
  expect(tampered((given) => given.cmd.unshift({ t: 0, a: [...acts, [eActType.HP, 'a10', null, 0, 9]] }))!.cmd[0]!.a).toEqual(acts);
});

test('what is no action is left out, what nobody knows too, and the rest plays', () => {
  const record = tampered((given) => {
    given.extParams = { endConfirm: 1 };
    given.cmd.unshift({ t: 0, a: [
      [99, 'a10'], ['constructor'], [eActType.STATE, 'a10', 'toString'], [eActType.STOP, 'a10', '../x'], [eActType.MOVE, 'a10'],
      [eActType.EFF_SKILL, 'a10', 1, 1, 0, ['nobody'], '__proto__', null, false], [eActType.MOVE, 'nobody', 1, 1],
    ] }, { t: 'soon', a: [] });
    // Their time lies within the two hours, so only the limit on frames can remove them.
    for (let i = 0; i < 1_000_000; i++) given.cmd.push({ t: 7_000_000, a: [] });
  })!;
  // The first 100,000 entries are looked at and the one timed 'soon' drops out, which leaves
  // 99,999.
  expect([record.cmd[0]!.a, record.cmd.length, 'extParams' in record]).toEqual([[[eActType.MOVE, 'nobody', 1, 1]], 99_999, false]);
  const command = new FightCommand(record, { confirmRecordFinish: () => true, onFightFinish: () => {} }), { battle } = command;
  battle.onEntrance();
  battle.runFight();
  command.start();
  // The unknown 'nobody' must not stop the replay: all 600 steps have to run.
  battle.play(600);
  expect(battle.steps).toBe(600);
});
