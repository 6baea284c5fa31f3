/*
 * Plays the line-up window of the king fight in a sandbox game, for defence and for attack. In
 * defence the room decides how many teams there are and how many must stay hidden; ticks change
 * the choice in the model, and leaving either saves it or drops it. In attack the teams go out
 * with the room and seat set beforehand.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Vmgr } from '../../framework/view/ViewMgr';
import { teamsOf } from '../../gallery/pages/opponents';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { KingFightArrayView } from './KingFightArrayView';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightModel } from './KingFightModel';

const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016];
/**
 * Ids run from 1 to 8, in the order of nos.
 */
const hero = (HeroNo: number, i: number) => ({ Id: i + 1, HeroNo, Grade: 50, Rare: 4, LockType: 2 });

let game: Game;
beforeEach(async () => {
  game = await play({
    role: { numbers: { Uid: 12, Grade: 80 }, texts: { Name: '云中客' } }, heroes: { lastId: nos.length, list: nos.map(hero) },
  } as never);
});

/** Opens the defence of a seat in that room. */
async function defend(rid: number) {
  // The seat must be set before the window opens: room 4 gives three teams, room 2 gives two.
  game.world.world.change(() => (game.world.state.kingFight.own = { rid, seat: 3 }));
  await game.open('KingFightMainView');
  KingFightCtrl.ins().reqRoomDefFormation();
  await game.settle();
  return Vmgr.getView('KingFightArrayView')!;
}
/**
 * Teams count from 1, rows from 0.
 */
const tick = (team: number) => game.row('list', team - 1).tap('cbx');
const hidden = () => KingFightModel.ins().getHiddenBattleTypes();

/** Leaves, and answers the question. */
async function leave(answer: number) {
  game.tap('backBtn');
  await game.settle();
  // Button 1 saves, button 0 leaves without saving.
  Vmgr.getView('ConfirmWin')!.btns[answer]!.raise('tap');
  await game.settle();
}

test('of three teams two are hidden; who leaves with fewer is told so, and finds what he changed', async () => {
  const view = await defend(4);
  expect(hidden()).toEqual([83, 84]);
  // Teams 1 and 2 are hidden already, so this tick is refused; the next one reveals team 1 and
  // leaves just 84.
  tick(3);
  tick(1);
  expect(game.told.splice(0)).toEqual(['最多可隐藏2个防守队伍', '1队防守已取消隐藏，保存后生效']);
  await leave(1);
  expect([game.told.splice(0), Vmgr.getView('KingFightArrayView') === view, hidden()]).toEqual([['请至少勾选隐藏两个防守阵容'], true, [84]]);
  tick(3);
  await leave(1);
  expect([Vmgr.getView('KingFightArrayView'), game.world.state.kingFight.hidden]).toEqual([undefined, [84, 85]]);
});

test('of two teams one is hidden, the first of those that are shown; who changed nothing is not asked', async () => {
  await defend(2);
  expect(hidden()).toEqual([139]);
  tick(1);
  tick(2);
  expect([hidden(), game.told]).toEqual([[140], ['该队伍已设置隐藏，请勿重复勾选', '2队已设置隐藏，保存后生效']]);
  await leave(0);
  // The unsaved choice is gone, so nothing differs and going back asks no question.
  await defend(2);
  game.tap('backBtn');
  await game.settle();
  expect([Vmgr.getView('KingFightArrayView'), game.sent(1627)]).toEqual([undefined, []]);
});

test('a hidden opponent shows nothing of himself; the teams go to the seat that was chosen', async () => {
  // The 2 and the 5 are the room and seat that the request must carry in the end.
  FightCtrl.ins().setParams(83, [false, 2, 5]);
  // The first opponent is the hidden one; the second shows three enemies.
  const view = await game.open('KingFightArrayView', teamsOf([83, 84], [[1, 2], [3]], 0));
  expect([view._enemys.length, game.shows('labSecret'), game.shows('rightAssist')]).toEqual([0, true, false]);
  game.row('tabTeam', 1).tap();
  expect([view._enemys.length, game.shows('labSecret'), view.addHiddenPos().visible]).toEqual([3, false, false]);
  game.tap('fight');
  await game.settle();
  const [{ forms, rid, seat }] = game.sent(1621);
  expect([rid, seat]).toEqual([2, 5]);
  expect(forms).toMatchObject([{ ad_type: ATTACK, battle_type: 83 }, { battle_type: 84, owarlist: [{ hero_id: 3, pos: 1 }] }]);
  expect([KingFightArrayView.isJumpFight, Vmgr.getView('TransBgView')]).toEqual([false, undefined]);
});
