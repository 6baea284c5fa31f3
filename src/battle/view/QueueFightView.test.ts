/*
 * Plays queued battles from start to result against a simulated game and checks how one view
 * carries them. Helpers start a queue, fetch the topmost child of the fight layer and skip the
 * battle in it. The tests keep the view they got at the start, since later battles run in that
 * same object, and then compare its records, ids and result with the requests sent and the world
 * state. Time moves only through the game object, so a test has to pass it before an announced
 * battle begins.
 */
import { expect, test } from 'vitest';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { layers } from '../../framework/view/layers';
import { arrived } from '../flow/arrived';
import { Vmgr } from '../../framework/view/ViewMgr';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import type { Start } from '../flow/Mode';
import type { QueueFightView } from './QueueFightView';

const FOREIGN = 57;
const TOWER = 13;

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
/** Strong, and at the highest level: nothing else opens when he wins. */
const strong = { heroes: { list: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(hero), lastId: 9 }, role: { numbers: { Grade: 999 } } };

/**
 * The cast is unchecked. An empty layer gives null, which the last test relies on.
 */
const front = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as QueueFightView | null;

async function begin(game: Game, type: number, ...params: unknown[]): Promise<QueueFightView> {
  await openFight(game, type, ...params);
  return front()!;
}

/** The server itself begins them. */
async function beginForeign(game: Game): Promise<QueueFightView> {
  FightCtrl.ins().send(3101, { text: `fight ${FOREIGN}` });
  await game.pass(1000);
  return front()!;
}

/** The battle in front is over, and so is what comes by itself behind it. */
async function skip(game: Game) {
  front()!.skipFight();
  await game.settle();
}

test('a won battle leads into the next one; the last one brings the result of all', async () => {
  const game = await play(strong), view = await beginForeign(game), seen: unknown[] = [];
  for (let team = 1; team <= 3; team++) {
    await skip(game);
    seen.push([game.front, view.getUpLoadRecord().length]);
    // The next one is announced, and begins.
    await game.pass(3500);
  }
  expect(seen).toEqual([['ForeignFightView', 1], ['ForeignFightView', 2], ['BaseFightResult', 3]]);
  const fids = game.sent(102).map(({ fid }) => fid);
  // Equal lists show that each battle was reported once and in queue order; the set size of 3
  // rules out a repeated id.
  expect([fids, new Set(fids).size]).toEqual([view.getFids(), 3]);
});

test('who rises while the first team fights does so for later battles: the server has them all as they began', async () => {
  // This role replaces the one in strong as a whole, so Grade 999 has to be repeated here.
  const role = { numbers: { Grade: 999, Cash: 1e9, HeroExp: 1e9 } }, bag = { items: [{ Id: 1, ItemNo: 100005, Amount: 9999 }], lastId: 1 };
  const game = await play({ ...strong, role, bag }), view = await beginForeign(game), grades = new Set<number>();
  for (const { Id: id } of strong.heroes.list) FightCtrl.ins().send(48, { id, upgrade: 1 });
  await game.settle();
  for (let team = 1; team <= 3; team++) {
    // Read before the skip, while this round's battle is still the current one. The set ends as
    // just 80, though the first hero stands at 81 in the world.
    for (const { grade } of view.battle.data.teamA) grades.add(grade);
    await skip(game);
    await game.pass(3500);
  }
  expect([[...grades], game.world.state.heroes.list[0]!.Grade]).toEqual([[80], 81]);
});

test('a lost battle ends them all', async () => {
  const game = await play({ battles: { won: { [FOREIGN]: 60 } } }), view = await beginForeign(game);
  await skip(game);
  // Long enough for a next battle to have begun, so a single record shows that the loss scheduled
  // none.
  await game.pass(3500);
  expect([game.front, view.getUpLoadRecord().length, view.fightResult!.result]).toEqual(['BaseFightResult', 1, 0]);
});

test('a skip between two battles is one of the next', async () => {
  const game = await play(strong), view = await beginForeign(game);
  await skip(game);
  // The second battle is still pending here, so skipFight begins it at once and then ends it,
  // giving two records.
  await skip(game);
  expect([game.front, view.getUpLoadRecord().length]).toEqual(['ForeignFightView', 2]);
});

test('a tower goes on in its window, behind other screens too, until there is no next floor', async () => {
  const game = await play(strong), view = await begin(game, TOWER, 1, 1, true);
  expect([view.constructor.name, view.getFids().length, view.getFightType()]).toEqual(['TowerFightView', 2, TOWER]);
  FightModel.ins().cutOutFight();
  await skip(game);
  await game.pass(3500);
  await skip(game);
  expect(game.front).toBe('TowerFightResultFloatPanel');
  // The id is kept because the view object stays the same and only its battles are replaced.
  const old = view.fid, keepFight = () => Vmgr.getView('TowerFightResultFloatPanel')!.closeSelf(false);
  keepFight();
  FightCtrl.ins().nextTowerFight(1, 2);
  await game.settle();
  // Same view, still cut out, but with a new fid and its records emptied for the new queue.
  expect([front() === view, view.isCutOut, view.fid === old, view.getUpLoadRecord().length]).toEqual([true, true, false, 0]);
  await skip(game);
  keepFight();
  const climb = ({ sinfo = [] }: { sinfo?: Start[] }) => FightModel.ins().nextFightQueue(sinfo.map(arrived), TOWER);
  FightCtrl.ins().send(1317, { kind: 1, lv: 3 }, climb);
  await game.settle();
  // The result of the previous queue must be gone before the new battle ends.
  expect([view.getFids().length, view.fightResult]).toEqual([2, undefined]);
  await skip(game);
  await game.pass(3500);
  await skip(game);
  keepFight();
  expect(game.world.state.battles.won).toEqual({ [TOWER]: 3, 59: 2 });
  // Without a start there is nothing to go on with, so the view leaves the layer.
  FightModel.ins().nextFight(undefined, TOWER);
  expect(front()).toBeNull();
});
