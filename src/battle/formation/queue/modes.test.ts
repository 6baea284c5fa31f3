/*
 * Drives three line-up screens as a player would: the match, the king fight of several teams, and
 * the boss of the legion. Each test gets a fresh game with eight heroes and saved line-ups, and
 * modes.asked notes what the screens ask of their modes. After the taps the tests compare which
 * window is open, what was told and what was sent. Where a list is read with splice(0), it is
 * emptied too, so the next check sees only what came later.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { meetOpponents, teamsOf } from '../../../gallery/pages/opponents';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { FightCtrl } from '../../flow/FightCtrl';
import { ChooseArrayView } from '../../../pvp/choose/ChooseArrayView';
import { KingFightArrayView } from '../../../pvp/kingfight/KingFightArrayView';

const MATCH = 66;
const ATTACK = 1;
const DEFENCE = 2;
const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016];
/**
 * Ids follow the order of nos from 1 on, so tests name heroes by 1 to 8. Only the first two have
 * ArmyHeroUpPos: in the legion test hero 1 appears with grade 200, while hero 3 keeps his 50.
 */
const hero = (HeroNo: number, i: number) => ({ Id: i + 1, HeroNo, Grade: 50, Rare: 4, LockType: 2, ...(i < 2 && { ArmyHeroUpPos: 1 }) });
const lineup = (...ids: number[]) => ({ owarlist: ids.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 });
/**
 * The keys are fight type and side: 66_1 is the attack of a match, 66_2 its defence.
 */
const lineups = { '66_1': lineup(1, 2), '66_2': lineup(3, 4, 5), '83_2': lineup(1, 2), '84_2': lineup(3), '85_2': lineup(4) };

let game: Game;
let modes: ReturnType<typeof meetOpponents>;

beforeEach(async () => {
  game = await play({ heroes: { lastId: nos.length, list: nos.map(hero) }, lineups });
  modes = meetOpponents();
});
afterEach(() => modes.leave());

const tapHero = (id: number) => {
  // Takes the first of the three screens that is open. The row is found by the hero's id, since
  // his place in the list may be another.
  const heroes = (Vmgr.getView('ChooseArrayView') ?? Vmgr.getView('KingFightArrayView') ?? Vmgr.getView('LegionBossArrayView'))!._heroList;
  game.row('listHero', heroes.findIndex(({ Id }) => Id === id)).tap();
};

// Matches

async function match(seconds: number, side = ATTACK) {
  FightCtrl.ins().arrayGetMoreFormation([MATCH], side);
  await game.settle();
  // With 0 seconds the end time is 0 and the match has no countdown; otherwise it is a moment on
  // the server's clock.
  ChooseArrayView.open(seconds && GameSceneModel.ins().serverTime + seconds, side, side === DEFENCE, true);
  await game.settle();
  return Vmgr.getView('ChooseArrayView')!;
}
const idsOf = (view: ChooseArrayView) => view._curArray.map(({ id }) => id);

test('a match begins when the line-up is saved, or by itself when its time has come', async () => {
  await match(30);
  expect(game.text('down')).toMatch(/\d+秒后进入战斗/);
  // Saving fails through this, so the tap on fight only brings a message: the window stays and no
  // match is asked for.
  game.world.player.visit!.troubles.set(846, 'no');
  game.tap('fight');
  await game.pass(600);
  expect([game.front, modes.asked, game.told.splice(0)]).toEqual(['ChooseArrayView', [], ['服务器繁忙，请稍后重试']]);
  // Goes past the 30 seconds, after which the match begins without another tap.
  await game.pass(31_000);
  expect([Vmgr.getView('ChooseArrayView'), modes.asked.splice(0)]).toEqual([undefined, [['match']]]);
  await match(30);
  tapHero(6);
  game.tap('fight');
  await game.settle();
  expect([Vmgr.getView('ChooseArrayView'), modes.asked, game.told]).toEqual([undefined, [['match']], []]);
  expect(game.sent(846).at(-1).more_foramtion).toMatchObject([{ ad_type: ATTACK, battle_type: MATCH, owarlist: lineup(1, 2, 6).owarlist }]);
});

test('the line-up of the other side is taken over, asked for once; the opponent stays', async () => {
  const view = await match(300), asked = game.sent(845).length;
  game.tap('btnOnUp');
  await game.settle();
  expect([idsOf(view), view._enemys.length, game.text('btnOnUp')]).toEqual([[3, 4, 5], 3, '继承阵容(防)']);
  // Taking hero 3 out first shows that the second tap really restores the line-up. It does so from
  // what the first one fetched, for 845 was sent only once more.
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

// The king fight

async function defend(teams: number) {
  modes.king.mainUI.teams = teams;
  // All five types are fetched whatever the number of teams. With three teams the tests find 83
  // and 84 hidden at first, with two teams 139.
  FightCtrl.ins().arrayGetMoreFormation([83, 84, 85, 139, 140], DEFENCE, 83);
  await game.settle();
  return Vmgr.getView('KingFightArrayView')!;
}
/**
 * Teams count from 1, rows from 0.
 */
const tick = (team: number) => game.row('list', team - 1).tap('cbx');
const hidden = () => modes.king.getHiddenBattleTypes();

/** Leaves, and answers the question. */
async function leave(answer: number) {
  // The answer is the index of a button in ConfirmWin: 1 saves, 0 leaves without saving. Something
  // must have been changed before, or no question comes up and there is no button to press.
  game.tap('backBtn');
  await game.settle();
  Vmgr.getView('ConfirmWin')!.btns[answer]!.raise('tap');
  await game.settle();
}

test('of three teams two are hidden; who leaves with fewer is told so, and finds what he changed', async () => {
  const view = await defend(3);
  expect(hidden()).toEqual([83, 84]);
  // Two teams are hidden already, so the third is refused. Ticking the first then uncovers it,
  // which leaves only 84.
  tick(3);
  tick(1);
  tapHero(2);
  expect(game.told.splice(0)).toEqual(['最多可隐藏2个防守队伍', '1队防守已取消隐藏，保存后生效']);
  await leave(1);
  expect([game.told.splice(0), Vmgr.getView('KingFightArrayView') === view, hidden()]).toEqual([['请至少勾选隐藏两个防守阵容'], true, [84]]);
  // Now 84 and the third team make two hidden ones, so the same answer that was refused before
  // saves and closes the window.
  tick(3);
  await leave(1);
  expect([Vmgr.getView('KingFightArrayView'), modes.asked.map(([what]) => what)]).toEqual([undefined, ['save']]);
});

test('of two teams one is hidden, the first of those that are shown; who changed nothing is not asked', async () => {
  await defend(2);
  expect(hidden()).toEqual([139]);
  // The first team is hidden already, so this changes nothing. Ticking the second moves the mark
  // from 139 to 140 instead of adding one.
  tick(1);
  tick(2);
  expect([hidden(), game.told]).toEqual([[140], ['该队伍已设置隐藏，请勿重复勾选', '2队已设置隐藏，保存后生效']]);
  await leave(0);
  await defend(2);
  game.tap('backBtn');
  await game.settle();
  expect([Vmgr.getView('KingFightArrayView'), modes.asked]).toEqual([undefined, []]);
});

test('a hidden opponent shows nothing of himself; the teams go to the seat that was chosen', async () => {
  const view = await game.open('KingFightArrayView', teamsOf([83, 84], [[1, 2], [3]], 0));
  expect([view._enemys.length, game.shows('labSecret'), game.shows('rightAssist')]).toEqual([0, true, false]);
  game.row('tabTeam', 1).tap();
  expect([view._enemys.length, game.shows('labSecret'), view.addHiddenPos().visible]).toEqual([3, false, false]);
  game.tap('fight');
  await game.settle();
  // The empty default keeps this line from throwing when nothing was asked, so the comparison
  // below reports it.
  const [[what, forms, room, seat] = []] = modes.asked;
  expect([what, room, seat]).toEqual(['seat', 2, 5]);
  expect(forms).toMatchObject([{ ad_type: ATTACK, battle_type: 83 }, { battle_type: 84, owarlist: [{ hero_id: 3, pos: 1 }] }]);
  expect(KingFightArrayView.isJumpFight).toBe(false);
});

// The boss of the legion

test('the legion lifts its heroes, and the server says how strong the team is', async () => {
  const view = await game.open('LegionBossArrayView', teamsOf([103], [[1, 3]]));
  const ranks = [1, 3].map((id) => view._heroList.find(({ Id }) => Id === id)!).map(({ Grade, Rare }) => [Grade, Rare]);
  expect([ranks, view._displayData.fpA, game.shows('grpTeams')]).toEqual([[[200, 9], [50, 4]], 140_000, false]);
  // Both stand in the team already, so the taps take them out. Nobody is left: the fight is
  // refused, and the strength falls to 0.
  for (const id of [1, 3]) tapHero(id);
  game.tap('fight');
  await game.pass(600);
  expect([game.told, view._displayData.fpA]).toEqual([['最少上阵一个英雄'], 0]);
  tapHero(4);
  game.tap('fight');
  await game.settle();
  expect(modes.asked).toEqual([['boss', 1, 2, 3, [{ battle_type: 103, owarlist: [{ hero_id: 4, pos: 1 }] }], 4]]);
});
