/*
 * Plays through line-up windows from opening to the fight, against a game that `play` sets up with
 * eight heroes and two saved line-ups. The match tests open their window through `match`, while
 * the legion's boss opens a view of its own; `tapHero` works in both. What the player is told,
 * what is sent to the server and what the modes are asked for are then compared.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { ATTACK, DEFENCE } from '../../../battle/sim/fightTypes';
import { meetOpponents, teamsOf } from '../../../gallery/pages/opponents';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { ChooseArrayView } from '../../../pvp/choose/ChooseArrayView';

const MATCH = 66;
const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016];
/**
 * Ids count from 1 in the order of `nos`, so hero 3 has number 1004. The first two also carry
 * `ArmyHeroUpPos`, which the legion test relies on: hero 1 is lifted there and hero 3 is not.
 */
const hero = (HeroNo: number, i: number) => ({ Id: i + 1, HeroNo, Grade: 50, Rare: 4, LockType: 2, ...(i < 2 && { ArmyHeroUpPos: 1 }) });
/**
 * Places follow the order of the ids: `lineup(3, 4, 5)` puts hero 3 at place 1 and hero 5 at place
 * 3.
 */
const lineup = (...ids: number[]) => ({ owarlist: ids.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 });
const lineups = { '66_1': lineup(1, 2), '66_2': lineup(3, 4, 5) };

let game: Game;
let modes: ReturnType<typeof meetOpponents>;

beforeEach(async () => {
  game = await play({ heroes: { lastId: nos.length, list: nos.map(hero) }, lineups });
  modes = meetOpponents();
});
afterEach(() => modes.leave());

const tapHero = (id: number) => {
  // Looks the row up by id in whichever of the two windows is open, because the list is sorted and
  // a hero's row is not his id.
  const heroes = (Vmgr.getView('ChooseArrayView') ?? Vmgr.getView('LegionBossArrayView'))!._heroList;
  game.row('listHero', heroes.findIndex(({ Id }) => Id === id)).tap();
};

// Matches

async function match(seconds: number, side = ATTACK) {
  FightCtrl.ins().arrayGetMoreFormation([MATCH], side);
  await game.settle();
  // For 0 seconds this hands on 0 instead of a moment in time, and the window then shows no
  // countdown.
  ChooseArrayView.open(seconds && GameSceneModel.ins().serverTime + seconds, side, side === DEFENCE, true);
  await game.settle();
  return Vmgr.getView('ChooseArrayView')!;
}
const idsOf = (view: ChooseArrayView) => view._curArray.map(({ id }) => id);

test('a match begins when the line-up is saved, or by itself when its time has come', async () => {
  await match(30);
  expect(game.text('down')).toMatch(/\d+秒后进入战斗/);
  // The save is answered with a refusal, so the window must stay open and no match may be asked
  // for yet.
  game.world.player.visit!.troubles.set(846, 'no');
  game.tap('fight');
  await game.pass(600);
  expect([game.front, modes.asked, game.told.splice(0)]).toEqual(['ChooseArrayView', [], ['服务器繁忙，请稍后重试']]);
  // Goes past the 30 seconds, after which the match starts although nothing was saved.
  await game.pass(31_000);
  expect([Vmgr.getView('ChooseArrayView'), modes.asked.splice(0)]).toEqual([undefined, [['match']]]);
  await match(30);
  tapHero(6);
  game.tap('fight');
  await game.settle();
  expect([Vmgr.getView('ChooseArrayView'), modes.asked, game.told]).toEqual([undefined, [['match']], []]);
  // Hero 6 joined the saved heroes 1 and 2, so he is sent at place 3.
  expect(game.sent(846).at(-1).more_foramtion).toMatchObject([{ ad_type: ATTACK, battle_type: MATCH, owarlist: lineup(1, 2, 6).owarlist }]);
});

test('the line-up of the other side is taken over, asked for once; the opponent stays', async () => {
  const view = await match(300), asked = game.sent(845).length;
  game.tap('btnOnUp');
  await game.settle();
  expect([idsOf(view), view._enemys.length, game.text('btnOnUp')]).toEqual([[3, 4, 5], 3, '继承阵容(防)']);
  // Takes hero 3 off again, so the second takeover has something to bring back; it must do so
  // without another 845 request.
  tapHero(3);
  game.tap('btnOnUp');
  await game.settle();
  expect([idsOf(view), game.sent(845).length]).toEqual([[3, 4, 5], asked + 1]);
});

test('the defence is saved, and the window closes', async () => {
  await match(0, DEFENCE);
  expect([game.text('fight'), game.text('down').includes('秒')]).toEqual(['保存阵容', false]);
  game.tap('fight');
  await game.settle();
  expect([Vmgr.getView('ChooseArrayView'), game.told, modes.asked]).toEqual([undefined, ['保存布阵成功'], []]);
});

// The boss of the legion

test('the legion lifts its heroes, and the server says how strong the team is', async () => {
  const view = await game.open('LegionBossArrayView', teamsOf([103], [[1, 3]]));
  const ranks = [1, 3].map((id) => view._heroList.find(({ Id }) => Id === id)!).map(({ Grade, Rare }) => [Grade, Rare]);
  expect([ranks, view._displayData.fpA, game.shows('grpTeams')]).toEqual([[[200, 9], [50, 4]], 140_000, false]);
  // Both stand in the team already, so these taps take them off and leave it empty.
  for (const id of [1, 3]) tapHero(id);
  // The answer about the last one comes when he is off.
  view.updatePower({ all_score: 70_000 });
  game.tap('fight');
  await game.pass(600);
  expect([game.told, view._displayData.fpA]).toEqual([['最少上阵一个英雄'], 0]);
  // The empty team was refused and its power stayed 0 in spite of the late answer; hero 4 now
  // takes place 1.
  tapHero(4);
  game.tap('fight');
  await game.settle();
  expect(modes.asked).toEqual([['boss', 1, 2, 3, [{ battle_type: 103, owarlist: [{ hero_id: 4, pos: 1 }] }], 4]]);
});
