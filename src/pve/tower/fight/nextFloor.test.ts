/*
 * Plays tower battles in a simulated game and checks what becomes of the fight window when the
 * next floor is called for. The first two tests go through real windows and look at the messages
 * sent; the last one asks nextFloor directly.
 */
import { expect, test } from 'vitest';
import { openFight } from '../../../../tests/kit/openFight';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { Lang } from '../../../framework/config/Lang';
import { layers } from '../../../framework/view/layers';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import type { FightView } from '../../../battle/view/FightView';
import { nextFloor } from './nextFloor';

/**
 * Id 1 gives HeroNo 1001, and so on up to 1009 for the nine heroes below.
 */
const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const strong = { heroes: { list: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(hero), lastId: 9 } };
/**
 * The topmost window of the fight layer, or null when none is left.
 */
const front = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightView | null;

test('who has won a floor goes on to the next one in the same window, in front and behind other screens', async () => {
  // Tower 5 stands at level 12, so floor 13 is fought, and the request after the win must name 14.
  const game = await play({ ...strong, tower: { lv: { 5: 12 } }, role: { numbers: { Grade: 999 } } });
  await openFight(game, 17, 13, 5);
  const view = front()!;
  view.skipFight();
  // The rewards land first.
  await game.pass(3000);
  expect(game.front).toBe('ToweFightResultView');
  // The fid is kept for comparison: the same view with a different fid shows that a new battle
  // runs in the old window.
  const { fid } = view, { downBtn } = Vmgr.getView('ToweFightResultView')!.ui;
  // The button is found by its text, so its place in the row does not matter.
  const next = Array.from({ length: downBtn.count }, (_, i) => new Seen(downBtn.at(i)!)).find((one) => one.text() === Lang.NEXT_LEVEL)!;
  next.tap();
  await game.pass(500);
  expect([front() === view, view.isCutOut, view.fid === fid, game.front, game.sent(847)]).toEqual([
    true, false, false, 'TowerFightView', [{ kind: 5, lv: 14 }],
  ]);
  FightModel.ins().cutOutFight();
  view.skipFight();
  await game.settle();
  expect(game.front).toBe('TowerFightResultFloatPanel');
  game.tap('strengBtn');
  await game.pass(500);
  // The second continuation comes from the float panel. The view must still be the same and still
  // cut out, and message 847 has now been sent twice.
  expect([front() === view, view.isCutOut, game.sent(847).length]).toEqual([true, true, 2]);
});

test('a refused next floor ends the battle', async () => {
  const game = await play(strong);
  FightCtrl.ins().send(3101, { text: 'fight 13 watch weak' });
  await game.pass(1000);
  expect(front()?.constructor.name).toBe('TowerFight2View');
  // The refusal is set up after the first battle is open, so it strikes the request for the next
  // floor. No fight window may remain, and the player is told once.
  game.world.player.visit!.troubles.set(847, 'no');
  FightCtrl.ins().nextTowerFight(1, 2);
  await game.settle();
  expect([front(), game.told.length]).toEqual([null, 1]);
});

test('where two teams are wanted for the first time, the battle opens anew', async () => {
  await play();
  // The level is that of the floor just won. After 799 and 801 the window stays, but after 800 it
  // does not, because that step is the first to need two teams.
  for (const [towerLv, stays] of [[799, true], [800, false], [801, true]] as const) {
    expect([towerLv, nextFloor(13, { towerKind: 1, towerLv }).stays]).toEqual([towerLv, stays]);
  }
  // Asking nextFloor merely decides; without calling go, no battle opens.
  expect(Vmgr.getView('TowerFightView')).toBeUndefined();
});
