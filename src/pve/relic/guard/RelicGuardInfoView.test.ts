/*
 * Plays the guardian windows against a sandbox world, through taps and the passing of time. The
 * world keeps its guardians in `state.guard`: `places` holds a uid for each place, with 0 for the
 * player himself, while `won` and `rests` go by the guardian's uid. Several tests change that
 * state directly. A window that is already open does not learn of this, so they close it and open
 * it again, which asks for the details anew.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { passFrame } from '../../../../tests/kit/start';
import type { State } from '../../../../sandbox/slice';
import { stage } from '../../../engine';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { layers } from '../../../framework/view/layers';
import type { FightRecordView } from '../../../battle/view/replay/FightRecordView';
import { RelicModel } from '../RelicModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 150, Rare: 12, LockType: 2, ShowItemRed: 1 });
const owarlist = [1, 2, 3, 4, 5].map((pos) => ({ hero_id: pos, pos }));

/** Among the guardians, with the one of that place in front. */
async function before(place: number, guard: Partial<State['guard']> = {}): Promise<Game> {
  // Five of the twelve heroes stand in the saved line-up. `guard` is spread last, so that a test
  // can replace single fields of the empty start.
  const game = await play({
    heroes: { list: Array.from({ length: 12 }, (_, i) => hero(i + 1)), lastId: 12 }, lineup: { owarlist, assist_id: 0 },
    campaign: { won: 45, last: 0, taken: [1, 2, 3] }, role: { numbers: { Grade: 150 } },
    guard: { places: [], won: {}, rests: {}, trials: [], taken: [], ...guard },
  });
  await game.open('RelicGuardView');
  await look(game, place);
  return game;
}

/**
 * Places count from 1 and rows from 0, so place 19 is row 18.
 */
async function look(game: Game, place: number) {
  game.row('list', place - 1).tap();
  await game.settle();
  expect(game.front).toBe('RelicGuardInfoView');
}

/**
 * The sixth row is the trial; rows 1 to 5 are ordinary stars.
 */
const star = (game: Game, count: number) => game.row('list', count - 1);
const uidAt = (game: Game, place: number) => game.world.state.guard.places[place - 1]!;

async function fightAt(game: Game, count: number) {
  star(game, count).tap('btnFight');
  await game.settle();
  expect(game.front).toBe('RelicGuardArrayView');
}

test('a guardian falls at his fifth star, then in the trial, which gives his place and rests', async () => {
  const game = await before(19);
  // With no star won the first can be fought, but the trial is locked, as 0 is less than 5.
  expect([1, 6].map((count) => star(game, count).part('btnFight').enabled)).toEqual([true, false]);
  await fightAt(game, 5);
  expect([game.text('labStar'), game.text('labTitle')]).toEqual(['5星挑战', '旧城守护']);
  game.tap('fight');
  await game.pass(3000);
  await game.fight();
  await game.pass(3000);
  // The victory is noted under the guardian's uid with the star that was fought, here 5.
  expect([game.front, game.world.state.guard.won]).toEqual(['BaseFightResult', { [uidAt(game, 19)]: 5 }]);
  Vmgr.getView('BaseFightResult')!.closeSelf();
  await game.pass(1000);

  await look(game, 19);
  expect([star(game, 5).text('cg_img'), star(game, 6).part('btnFight').enabled]).toEqual(['已战胜', true]);
  // His uid has to be kept now: after the trial this place holds 0, and his rest could no longer
  // be looked up through it.
  const him = uidAt(game, 19);
  await fightAt(game, 6);
  game.tap('fight');
  await game.pass(3000);
  const view = layers.LAYER_FIGHT.at(0) as FightRecordView;
  expect([view.constructor.name, view.getRecordData().fightType]).toEqual(['RelicGuardRecordView', 54]);
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  await game.pass(3000);
  // The place now reads 0, which is the player, and the client's own rank has followed to 19.
  expect([game.front, uidAt(game, 19), RelicModel.ins().rank]).toEqual(['RelicGuardRecordResultView', 0, 19]);
  Vmgr.getView('RelicGuardRecordResultView')!.closeSelf();
  await game.pass(1000);
  expect([game.front, game.text('labRank')]).toEqual(['RelicGuardView', '我的排名：19']);

  // His own row refuses.
  await look(game, 19);
  star(game, 1).tap('btnFight');
  // The first star's button stays enabled on the player's own place, so the refusal comes from the
  // tap. The trial's button is disabled outright.
  expect([game.told, star(game, 6).part('btnFight').enabled, game.sent(1180).length]).toEqual([['无法挑战自己'], false, 2]);
  expect(game.world.state.guard.rests[him]).toBeGreaterThan(game.world.player.world.now);
});

test('the trial comes back by itself when its rest is over', async () => {
  const game = await before(20), uid = uidAt(game, 20), { guard } = game.world.state, { now } = game.world.player.world;
  // The rest is given in seconds from the world's clock. Five stars are won, so that nothing but
  // the rest keeps the trial away.
  Object.assign(guard, { won: { [uid]: 5 }, rests: { [uid]: now + 65 } });
  Vmgr.getView('RelicGuardInfoView')!.closeSelf();
  await game.settle();
  await look(game, 20);
  // 65 seconds read as one minute and a single digit of seconds, as long as opening the window
  // takes no more than 5 of them.
  expect([star(game, 6).shows('btnFight'), star(game, 6).text('lblTime')]).toEqual([false, expect.stringMatching(/^试炼冷却：1分\d秒$/)]);
  // `pass` takes milliseconds: 70 seconds go by, more than the 65 of the rest, and the window is
  // not opened again.
  await game.pass(70_000);
  expect([star(game, 6).shows('btnFight'), star(game, 6).shows('lblTime')]).toEqual([true, false]);
});

test('a lost trial shows as lost, and the place stays his', async () => {
  const game = await before(1), uid = uidAt(game, 1), { guard, heroes } = game.world.state;
  guard.won[uid] = 5;
  // Heroes this weak are meant to lose against the guardian at place 1.
  for (const one of heroes.list) Object.assign(one, { Grade: 1, Rare: 1 });
  // The open row was filled before the five stars were set, so its trial button is still locked;
  // the battle is opened directly instead.
  FightCtrl.ins().openFight(54, uid, 6);
  await game.settle();
  game.tap('fight');
  await game.pass(3000);
  const view = layers.LAYER_FIGHT.at(0) as FightRecordView;
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  await game.pass(3000);
  expect([game.front, uidAt(game, 1), guard.trials.map(({ isWon }) => isWon)]).toEqual(['PVEFightResult', uid, [false]]);
});

test('all six stars won leave the mark on the fifth, and a guardian below the player has no trial for him', async () => {
  const game = await before(20), uid = uidAt(game, 20), { guard } = game.world.state;
  guard.won[uid] = 6;
  // This gives the player place 5, which puts the guardian at 20 below him. Opening RelicGuardView
  // again asks for the guardians, and the answer carries the new rank.
  guard.places[4] = 0;
  await game.open('RelicGuardView');
  Vmgr.getView('RelicGuardInfoView')!.closeSelf();
  await game.settle();
  await look(game, 20);
  // `MaxStar` is 6 here, and min(6, 5) puts the mark on the fifth row alone.
  expect([4, 5, 6].map((count) => star(game, count).shows('cg_img'))).toEqual([false, true, false]);
  expect(star(game, 6).part('btnFight').enabled).toBe(false);
});

test('who taps "claim" on and on gets the reward for his place once, and reads no refusal', async () => {
  const game = await before(20);
  game.world.state.guard.places[4] = 0;
  Vmgr.getView('RelicGuardInfoView')!.closeSelf();
  await game.open('RelicGuardView');
  await game.open('RelicGuardTargetsView');
  const row = [0, 1, 2, 3].map((i) => game.row('list', i)).find((one) => one.part('btnTake').enabled)!;
  // Each answer takes a while.
  Object.assign(game.world.player.visit!, { troubles: { get: () => 100, delete() {} } });
  // One tap a frame for at most 40 frames of 16 ms, 640 ms in all, ending early once the button is
  // gone.
  for (let i = 0; i < 40 && row.shows('btnTake'); i++) {
    // Taps count just while the stage takes touches and this window is in front, as they would for
    // a finger.
    if (stage.touchesOn && game.front === 'RelicGuardTargetsView') row.tap('btnTake');
    await passFrame(16);
  }
  // No message was told, and a single reward is noted as taken in spite of the repeated taps.
  expect([row.shows('btnTake'), game.told, game.world.state.guard.taken.length]).toEqual([false, [], 1]);
});
