/*
 * Plays against the sandbox world and checks that battles fought by the server reach the replay
 * window. They are asked for through openFight, ordered by a text in message 3101, or pushed as
 * message 531. After time has passed, replay() reads the view on top of the fight layer, and
 * game.told shows what the player was told meanwhile.
 */
import { afterEach, expect, test } from 'vitest';
import { some } from '../../../sandbox/people/people';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { FightCtrl } from './FightCtrl';
import type { FightRecordView } from '../view/replay/FightRecordView';
import { FightModel } from './FightModel';

/**
 * With nothing on the layer the index is -1, and the tests count on null then.
 */
const replay = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightRecordView | null;

async function order(game: Game, text: string) {
  FightCtrl.ins().send(3101, { text });
  await game.pass(2000);
}

// A replay that stays open after a failed test would otherwise be the one that the next test
// finds.
afterEach(() => {
  const left = replay();
  if (left) Vclose(left);
});

test('every battle that the server fights is shown when it is asked for', async () => {
  const game = await play(), shown: unknown[] = [], him = { type: 1, fid: 5, uid: 5, customParam: { bossId: 1 } };
  // Each fight type with the parameters it is opened with. A Map keeps its order, so the types
  // shown can be compared with its keys.
  const asked = new Map<number, unknown[]>([[38, [5]], [135, [him]], [143, []]]);
  for (const [type, params] of asked) {
    await openFight(game, type, ...params);
    await game.pass(1000);
    shown.push(replay()?.getRecordData().fightType);
    Vclose(replay()!);
  }
  expect([shown, game.told]).toEqual([[...asked.keys()], []]);
});

test('whole battles, those of several teams and those for a tower come as they are sent', async () => {
  const game = await play({}), model = FightModel.ins(), typeOf = () => replay()?.getRecordData().fightType;
  await order(game, 'fight 3 whole');
  expect([typeOf(), replay()!.getRecordData().unDone]).toEqual([3, undefined]);
  Vclose(replay()!);
  await order(game, 'fight 57 queue');
  // The whole queue is kept under 57, the type of its first battle, though 58 and 94 follow in it.
  expect([typeOf(), model.getQueueRp(57).map((one) => one!.fightType)]).toEqual([57, [57, 58, 94]]);
  Vclose(replay()!);
  await order(game, 'fight 35 tower');
  const { fids, fid } = FightCtrl.ins().getParams(35)![0];
  // Two fids came for the tower, but message 115 has asked for one record only, the one that is
  // shown.
  expect([typeOf(), fids.length, replay()!.getRecordData().fid, game.sent(115)]).toEqual([35, 2, fid, [{ fid }]]);
});

test('bytes that are no record are told, and nothing opens', async () => {
  const game = await play(), bytes = new Uint8Array([1, 2, 3]);
  game.world.player.push(531, { fid: 'a', result: 1, battle_type: 3, record: bytes });
  game.world.player.push(531, { fid: 'a', result: 1, battle_type: 3 });
  await game.settle();
  // One message for the bytes that cannot be read, and one for the push that has no record at all.
  expect([replay(), game.told]).toEqual([null, Array(2).fill('呃,有点小意外。请稍后重试。')]);
});

test('who agrees to a friendly fight is fought by who has asked, and the fight can be shown to others', async () => {
  const game = await play(), [other] = some(1, 5);
  RoleCtrl.ins().requestChatPK(other!.uid, 1, other!.name, false);
  await game.pass(3000);
  game.tap('fight');
  await game.pass(1000);
  expect([!!Vmgr.getView('ChatPKFightView'), game.told]).toEqual([true, []]);
  await game.fight(60);
  await game.pass(3000);
  game.part('downBtn').at(0).raise('tap');
  await game.settle();
  game.tap('btnWorld');
  await game.settle();
  expect([game.sent(724).length, game.told]).toEqual([1, []]);
});
