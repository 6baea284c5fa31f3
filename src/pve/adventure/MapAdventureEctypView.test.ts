/*
 * Plays the map adventure against a simulated server, through taps and messages as a player would
 * cause them. `journeyAt` sets how far the journey has come and opens the map, `visit` taps a
 * place, and `fight` carries a battle up to its result. The checks then compare the front window,
 * the places' states and what was sent. In the states 2 is done, 1 is open and 0 is closed.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { FightView } from '../../battle/view/FightView';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { InformationModel } from '../../social/information/InformationModel';
import { MapAdventureCtrl } from './MapAdventureCtrl';
import { MapAdventureModel } from './MapAdventureModel';

/**
 * The fight type under which both the battle view and its result are found.
 */
const FIGHT = 10;
const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 120, Rare: 6, LockType: 2, ShowItemRed: 1 });
/**
 * Six heroes with ids 1 to 6, and `lastId` agrees with the highest.
 */
const heroes = { list: Array.from({ length: 6 }, (_, i) => hero(i + 1)), lastId: 6 };

async function journeyAt(journey: object) {
  // A fresh first stage; what a test passes in replaces single fields of it.
  const start = { stage: 1, done: [], paid: [], offered: [], hired: [] };
  const game = await play({ heroes, journey: { ...start, ...journey }, role: { numbers: { Grade: 60 } } });
  await game.open('MapAdventureEctypView');
  return game;
}

async function visit(game: Game, place: number) {
  // Places count from 1 and the group's children from 0.
  new Seen(Vmgr.getView('MapAdventureEctypView')!.ui.grpPlaces.at(place - 1)!).tap();
  await game.settle();
}

/** Fights for a place, up to its result. */
async function fight(game: Game, place: number) {
  await visit(game, place);
  await game.pass(1000);
  game.tap('fight');
  await game.pass(1000);
  // Skipping ends the battle early; the time passed after it lets the result window come up.
  (FightCtrl.ins().getFightViewByType(FIGHT) as FightView).skipFight();
  await game.pass(3000);
}

const states = () => MapAdventureModel.ins().places.map(({ state }) => state);

test('the way leads from place to place, in whatever order they are told', async () => {
  await journeyAt({ done: [1, 2, 3] });
  const model = MapAdventureModel.ins();
  // The places are handed over backwards, yet the states must come out in the order of the way.
  model.setInfo({ places: model.places.toReversed() });
  expect(states()).toEqual([2, 2, 2, 1, 1, 0, 0, 0]);
});

test('from place to place: a battle opens the way, a chest pays, and a hero comes along', async () => {
  const game = await journeyAt({}), { role } = game.world.state;
  expect(states()).toEqual([1, 0, 0, 0, 0, 0, 0, 0]);
  await fight(game, 1);
  // The result window is in front and the model still counts as in battle; that ends after the way
  // back to the map.
  expect([game.front, FightModel.ins().getFightResult(FIGHT)!['adventure'], MapAdventureModel.ins().isInBattle])
    .toEqual(['MapAdventureFightResult', { map_id: 1, x: 600, y: 1096, result: 1, reward: [] }, true]);
  await leave(game);
  await game.pass(1500);
  // Winning place 1 opens both 2 and 3, so a chest beside the way and the next battle can be
  // chosen freely.
  expect([game.front, states(), MapAdventureModel.ins().getRedPoint(1)]).toEqual(['MapAdventureEctypView', [2, 1, 1, 0, 0, 0, 0, 0], true]);
  const { Cash = 0 } = role.numbers;
  await visit(game, 2);
  await leave(game);
  // Two places are done but only one of them counts as an exploration, hence 1 of 4.
  expect([game.world.state.role.numbers.Cash! - Cash, game.text('labFound')]).toEqual([2000, '探索 1/4']);

  await fight(game, 3);
  await leave(game);
  await game.pass(1500);
  await visit(game, 4);
  game.tap('btnRight');
  game.tap('btnHire');
  await game.settle();
  const [helper] = MapAdventureModel.ins().helpers;
  // Hiring finishes place 4 but opens nothing new: 5 was opened by the battle at 3.
  expect([game.front, states()]).toEqual(['MapAdventureEctypView', [2, 2, 2, 2, 1, 0, 0, 0]]);
  game.tap('btnHelp1');
  await game.settle();
  game.row('list', 0).tap();
  await game.settle();
  // The hired helper is shown as the whole list, and without a button to hire him again.
  expect([game.front, game.text('labName'), InformationModel.ins().currentAllHeroInfo, game.shows('btnHire')])
    .toEqual(['MapAdventureHelpHeroInfoView', helper!.config!.Name, [helper], false]);
});

test('the map goes on behind a battle even if the server refuses to tell it at first', async () => {
  const game = await journeyAt({});
  await fight(game, 1);
  // 3221 is the request for the map, so the first one after the battle fails and the new state has
  // to arrive by a later one.
  game.world.player.visit!.troubles.set(3221, 'no');
  await leave(game);
  await game.pass(1500);
  expect(states()[0]).toBe(2);
});

test('a reset names what was not found yet; what has paid once pays no more', async () => {
  const game = await journeyAt({ done: [1, 2], paid: ['1 1', '1 2'] });
  game.tap('btnReset');
  await game.settle();
  // Of 4 explorations one is found, which leaves 3 rows.
  expect([game.text('labDesc0'), game.part('list').rows.length]).toEqual([Lang.ADV_RESET_DESC0, 3]);
  game.tap('btnConfirm');
  await game.settle();
  // The reset is sent once, and place 1 alone is open again.
  expect([game.sent(389), game.front, states()]).toEqual([[{ ectype_tpye: 1, ectype_no: 1 }], 'MapAdventureEctypView', [1, 0, 0, 0, 0, 0, 0, 0]]);
  await fight(game, 1);
  // `paid` outlives the reset, so the second win at place 1 brings no reward and the window says
  // why.
  expect([FightModel.ins().getFightResult(FIGHT)!['rinfo'] ?? [], game.text('rewardGroup')]).toEqual([[], Lang.JINGJIE_TB_RESUL_WIN_1ST_TIPS]);
  await leave(game);
  await game.pass(1500);
  await visit(game, 2);
  // The chest at 2 was paid too: a toast comes instead of a reward, and the map stays in front.
  expect([game.told, game.front]).toEqual([[Lang.ADV_TAKEN], 'MapAdventureEctypView']);
});

test('who begins anew while he fights for a place has not won it', async () => {
  const game = await journeyAt({ done: [1, 2, 3, 4] });
  await visit(game, 5);
  await game.pass(1000);
  game.tap('fight');
  await game.pass(1000);
  // The reset reaches the server between the start and the end of the battle, so the win that
  // follows belongs to a journey that no longer exists.
  MapAdventureCtrl.ins().sendReseltMsg(1, 1);
  await game.settle();
  (FightCtrl.ins().getFightViewByType(FIGHT) as FightView).skipFight();
  await game.pass(3000);
  expect(game.world.state.journey).toMatchObject({ done: [], paid: [] });
});

test('behind the last guard lies the next chapter', async () => {
  // Places 2, 4 and 6 are left out on purpose: they do not keep the last guard at 8 closed.
  const game = await journeyAt({ done: [1, 3, 5, 7] });
  game.tap('btnNext');
  // `splice(0)` empties the list of toasts while it reads it.
  expect(game.told.splice(0)).toEqual([Lang.ADV_LAST_FIRST]);
  await fight(game, 8);
  await leave(game);
  await game.pass(1500);
  game.tap('btnNext');
  await game.settle();
  game.tap('btnConfirm');
  await game.settle();
  expect([game.sent(390), game.text('labStage')]).toEqual([[{ ectype_tpye: 1, ectype_no: 1 }], '第二章　无灯镇']);
});

test('maps of the second type have numbers of their own', async () => {
  const game = await journeyAt({}), model = MapAdventureModel.ins();
  // With 2 under number 0, chapter and stage must come from 28 and 29, giving 5 and 7, and not
  // from the ones under 1 and 2.
  model.setInfo({ attrs: [[0, 2], [1, 1], [2, 1], [28, 5], [29, 7]].map(([no, value]) => ({ no: no!, value: [value!] })) });
  await game.open('MapAdventureEndRewardView', true);
  expect([model.chapter, model.stage, Vmgr.getView('MapAdventureEndRewardView')!.state]).toEqual([5, 7, 'state2']);
});

test('whatever a player taps here leads back', async () => {
  const game = await journeyAt({ done: [1, 2, 3], paid: ['1 1', '1 2', '1 3'] });
  expect(await tapAll(game, 'MapAdventureEctypView')).toEqual(expect.arrayContaining(['btnHelp1', 'btnReset', 'place4', 'place5']));
});
