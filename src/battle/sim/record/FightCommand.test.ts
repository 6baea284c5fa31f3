import { beforeAll, expect, test } from 'vitest';
import { drawSetup } from '../../../../sandbox/battle/draw';
import { begin } from '../../../../sandbox/battle/fight';
import { ready } from '../../../../sandbox/battle/ready';
import type { Battle } from '../Battle';
import { BlobCompress } from './BlobCompress';
import { FightCommand, type Watching } from './FightCommand';
import type { BattleRecord } from './FightRecord';

/** Battles by chance; in the last one the second body of a twin comes back alone. */
const SEEDS = [...Array.from({ length: 20 }, (_, i) => i + 1), 71];

beforeAll(ready);

const all = ({ entityMgr }: Battle) => {
  return entityMgr.getAllEntitysIncludeAssist().sort((a, b) => (a.info._objectId < b.info._objectId ? -1 : 1));
};

/** Who stands on the field. */
function standing({ entityMgr }: Battle): string[] {
  const alive = [false, true].flatMap((isB) => entityMgr.getOneSide(isB)).filter(({ info }) => info._com._curHp > 0);
  return alive.map(({ info }) => info._objectId).sort();
}

/** Who has how much, twice a second. */
function watch(battle: Battle, fighters = all(battle), numbers: string[][] = []): string[][] {
  while (battle.step()) {
    if (battle.steps % 30 || battle.isFinish) continue;
    numbers.push(fighters.map(({ info: { _com, _objectId } }) => `${_objectId}: ${_com._curHp} ${_com._lShieldHp} ${_com._curRage}`));
  }
  return numbers;
}

async function fought(seed: number) {
  const battle = begin(drawSetup(seed)), numbers = watch(battle);
  const record = battle.record.createReport(battle.result === 1)!;
  return { numbers, record, left: standing(battle), packed: await BlobCompress.Compress(JSON.stringify(record)) };
}

function replay(record: BattleRecord, view: Partial<Watching> = {}) {
  const results: number[] = [];
  const command = new FightCommand(record, {
    confirmRecordFinish: () => true, onFightFinish: (result) => void results.push(result), ...view,
  });
  command.battle.onEntrance();
  command.battle.runFight();
  command.start();
  return { command, battle: command.battle, results };
}

test('a replay has the same numbers at the same times, and the same end', async () => {
  for (const seed of SEEDS) {
    const { numbers, packed, record, left } = await fought(seed), received = (await BlobCompress.Decompress(packed))!;
    expect(JSON.stringify(received) === JSON.stringify(record)).toBe(true);
    const { battle, results } = replay(received);
    expect(watch(battle).slice(0, numbers.length)).toEqual(numbers);
    expect([results, standing(battle)]).toEqual([[record.isWinA ? 1 : 0], left]);
  }
});

test('a record in pieces plays on where it has waited', async () => {
  const { numbers, record } = await fought(7), { cmd } = record, late = cmd.slice(600);
  let asked = 0;
  record.cmd = cmd.slice(0, 600);
  const { battle, results } = replay(record, { confirmRecordFinish: () => record.cmd.length === cmd.length || ++asked < 0 });
  const fighters = all(battle), seen = watch(battle, fighters), { steps } = battle;
  expect([battle.step(), battle.steps, asked, results]).toEqual([false, steps, 2, []]);
  record.cmd.push(...late);
  expect(watch(battle, fighters, seen).slice(0, numbers.length)).toEqual(numbers);
  expect(results).toHaveLength(1);
});
