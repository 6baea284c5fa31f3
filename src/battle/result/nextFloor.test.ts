/*
 * Plays tower battles in a pretended game and checks how they go on to the next floor. The first
 * two tests drive real windows, so the waits between the steps matter: a button can be tapped only
 * once its window has come. The last one asks nextFloor alone and looks at whether the battle
 * window stays.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { pretend } from '../../framework/event/features';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import type { FightView } from '../view/FightView';
import { nextFloor } from './nextFloor';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const strong = { heroes: { list: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(hero), lastId: 9 } };
/**
 * The topmost battle window, or null when the layer is empty.
 */
const front = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView | null;

test('who has won a floor goes on to the next one in the same window, in front and behind other screens', async () => {
  const game = await play(strong);
  FightCtrl.ins().send(3101, { text: 'fight 13 teams 2 weak' });
  await game.pass(1000);
  const view = front()!;
  view.skipFight();
  await game.pass(3500);
  view.skipFight();
  // The rewards land first.
  await game.pass(3000);
  expect(game.front).toBe('ToweFightResultView');
  // Kept to compare later: the window stays the same object while the battle in it gets another
  // fid.
  const { fid } = view;
  const { downBtn } = Vmgr.getView('ToweFightResultView')!.ui;
  // The button for going on is taken as the last one in the row.
  new Seen(downBtn.at(downBtn.count - 1)!).tap();
  await game.pass(500);
  expect([front() === view, view.isCutOut, view.fid === fid, game.front, game.sent(847)]).toEqual([
    true, false, false, 'TowerFightView', [{ kind: 1, lv: 3 }],
  ]);
  // From here the battle runs behind other screens, so its result comes as the small floating
  // panel.
  FightModel.ins().cutOutFight();
  view.skipFight();
  await game.settle();
  // The player has come so far that something new is open.
  Vclose('ActivateLevelUpPopView');
  expect(game.front).toBe('TowerFightResultFloatPanel');
  game.tap('strengBtn');
  await game.pass(500);
  // Going on has sent a second request, yet the battle stays behind: it must not push itself in
  // front of the player.
  expect([front() === view, view.isCutOut, game.sent(847).length]).toEqual([true, true, 2]);
});

test('a refused next floor ends the battle', async () => {
  const game = await play(strong);
  FightCtrl.ins().send(3101, { text: 'fight 13 watch weak' });
  await game.pass(2500);
  expect(front()?.constructor.name).toBe('TowerFight2View');
  // The server refuses the request for the next floor; the battle window must then go, and the
  // player is told once.
  game.world.player.visit!.troubles.set(847, 'no');
  FightCtrl.ins().nextTowerFight(1, 2);
  await game.settle();
  expect([front(), game.told.length]).toEqual([null, 1]);
});

test('where two teams are wanted for the first time, the battle opens anew', async () => {
  await play();
  // The floor played next is currTowerNum, not towerLv + 1. Just 801 follows directly on floor
  // 800, the last with one team, so there the window cannot stay; 800 and 802 lie on either side
  // of that border.
  for (const [currTowerNum, stays] of [[800, true], [801, false], [802, true]] as const) {
    pretend('TowerModel', { ins: () => ({ currTowerNum, getSelectKind: 1 }) });
    expect([currTowerNum, nextFloor(13, { towerKind: 1, towerLv: 1 }).stays]).toEqual([currTowerNum, stays]);
  }
  pretend('TowerModel', null);
  expect(Vmgr.getView('TowerFightView')).toBeUndefined();
});
