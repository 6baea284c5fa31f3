import { afterEach, expect, test } from 'vitest';
import { drawSetup } from '../../../../sandbox/battle/draw';
import { fight } from '../../../../sandbox/battle/fight';
import { type Game, play } from '../../../../tests/kit/play';
import { passFrame } from '../../../../tests/kit/start';
import { gate } from '../../../framework/view/ActivateUtils';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../flow/FightCtrl';

const FRAME = 16;
const replay = () => Vmgr.getView('CadvArenaFightView');
const { isOpen } = gate;

afterEach(() => (gate.isOpen = isOpen));

const result = () => Vmgr.getView('CadvArenaFightResult');
const isWaiting = () => !!Vmgr.getView('FightRecordLoadView');

async function order(text: string): Promise<Game> {
  const game = await play();
  FightCtrl.ins().send(3101, { text });
  await game.settle();
  return game;
}

/** Lets the battle go on until then; answers how often the player had to wait for the rest of it. */
async function watch(until: () => boolean, longest = 200_000) {
  let waits = 0, wasWaiting = isWaiting();
  for (let passed = 0; passed < longest && !until(); passed += FRAME) {
    await passFrame(FRAME);
    if (isWaiting() && !wasWaiting) waits++;
    wasWaiting = isWaiting();
  }
  return waits;
}

test('a battle that the server fights comes in pieces and plays without a gap; then the player gets what it brings', async () => {
  const game = await order('fight 7 weak'), { unDone, fightType, cmd } = replay()!.getRecordData(), first = cmd.length;
  expect([unDone, fightType]).toEqual([true, 7]);
  expect(await watch(() => !!result())).toBe(0);
  await game.settle();
  expect(cmd.length).toBeGreaterThan(first);
  expect([result()!.isWin, result()!.fightResult!['rinfo'].length, game.world.state.battles.won]).toEqual([true, 1, { 7: 1 }]);
  game.tap('okBtn');
  await game.settle();
  expect([replay(), result(), game.told]).toEqual([undefined, undefined, []]);
});

test('a piece that is late is waited for; the battle goes on then', async () => {
  const game = await order('fight 7 late');
  expect(await watch(() => !!result())).toBe(1);
  expect(game.told).toEqual([]);
});

test('a battle that breaks off is told, and the player stands where he was', async () => {
  const game = await order('fight 7 broken');
  await game.pass(2000);
  expect([game.told, replay(), isWaiting()]).toEqual([['呃,有点小意外。请稍后重试。'], undefined, false]);
});

test('who skips a battle whose end is not there waits for it, and sees the result', async () => {
  const game = await order('fight 7 late');
  gate.isOpen = () => true;
  replay()!._UILayer.onBtnSkip();
  await game.settle();
  expect([isWaiting(), game.told]).toEqual([true, []]);
  expect([await watch(() => !!result(), 40_000), !!result()]).toEqual([0, true]);
});

test('a battle is seen again as it was, and closes at its end', async () => {
  const game = await play(), battle = fight(drawSetup(7)), record = battle.record.createReport(true)!;
  const view = await game.open('FightRecordView', record, [undefined, undefined, false, true]), { entityMgr } = view.battle;
  const standing = () => entityMgr.getOneSide(battle.result === 0).map(({ info }) => `${info._objectId} ${info._com._curHp}`).sort();
  let last = standing();
  await watch(() => {
    if (standing().length) last = standing();
    return !Vmgr.getView('FightRecordView');
  });
  const winners = battle.entityMgr.getOneSide(battle.result === 0).map(({ info }) => `${info._objectId} ${info._com._curHp}`);
  expect([Vmgr.getView('FightRecordView'), last]).toEqual([undefined, winners.sort()]);
  expect(view.battle.stat.lists()).toEqual(record.stat);
});

test('the record of another battle is played in the same window, and its result comes', async () => {
  const game = await play(), [first, second] = [7, 8].map((seed) => {
    const battle = fight(drawSetup(seed));
    return { ...battle.record.createReport(battle.result === 1)!, fid: `${seed}`, fightType: 3 };
  });
  const view = await game.open('CadvArenaFightView', first!);
  view.nextFight(second!);
  await watch(() => !!result());
  await game.settle();
  expect([Vmgr.getView('CadvArenaFightView'), result()!.fightResult!.fid, result()!.isWin]).toEqual([view, '8', second!.isWinA]);
});
