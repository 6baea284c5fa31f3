import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { TowerCtrl } from './TowerCtrl';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 12 }, (_, i) => hero(i + 1)), lastId: 12 }, campaign = { won: 45, last: 0, taken: [1, 2, 3] };

/** Somebody who has won so many floors of the main tower, with the towers on his screen. */
async function towerAt(lv: number) {
  const tower = { lv: { 1: 2, 2: 2, 3: 2, 4: 2, 5: lv }, fights: {}, day: 0, swept: 0, bought: 0, guide: 2 };
  const game = await play({ heroes, campaign, tower, role: { numbers: { Grade: 999, RealYuanBao: 500 } } });
  TowerCtrl.ins().openView();
  await game.pass(1500);
  return { game, items: Vmgr.getView('TowerView')!.ui.wheel.items };
}

test('another tower brings its own floors; one that is closed today says when it opens', async () => {
  const { game, items } = await towerAt(12);
  expect([game.front, TowerModel.ins().currTowerNum, game.text('btnChallenge')]).toEqual(['TowerView', 13, '挑 战']);
  const shut = items.find(({ data }) => data.isOpen !== 1)!, open = items.find(({ data }) => data.isOpen === 1 && data.kind < 5)!;
  shut.raise('tap');
  await game.pass(1000);
  const { kind } = shut.data, reason = TowerHelper.getSubTowerName(kind) + TowerHelper.getOpenTimeDesc(kind);
  expect([game.told.splice(0), game.sent(378).length]).toEqual([[reason], 1]);
  open.raise('tap');
  await game.pass(1500);
  expect([game.sent(378).at(-1), TowerModel.ins().currTowerNum, game.shows('btnSweep')]).toEqual([{ kind: open.data.kind }, 3, false]);
});

test('a floor is fought for and won once; whoever leaves sees the next one', async () => {
  const { game } = await towerAt(12);
  game.tap('btnChallenge');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  await game.fight();
  await game.pass(3000);
  expect([game.world.state.tower.lv[5], game.world.state.tower.fights[5]!.map(({ lv }) => lv)]).toEqual([13, [13]]);
  await leave(game);
  await game.pass(3000);
  expect([game.front, TowerModel.ins().currentTowerInfo?.TowerNum]).toEqual(['TowerView', 14]);
});

test('the next floor begins by itself, in the same window', async () => {
  const { game } = await towerAt(12);
  game.tap('btnChallenge');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
  const view = Vmgr.getView('TowerFightView');
  await game.fight();
  await game.pass(3000);
  expect([game.front, game.text('down').includes('秒后自动下一关')]).toEqual(['ToweFightResultView', true]);
  await game.pass(12_000);
  expect([game.front, Vmgr.getView('TowerFightView') === view, game.sent(847)]).toEqual(['TowerFightView', true, [{ lv: 14, kind: 5 }]]);
  await game.fight();
  await game.pass(1000);
  expect(game.world.state.tower.lv[5]).toBe(14);
});

test('sweeping pays and counts down; one more costs diamonds', async () => {
  const { game } = await towerAt(12), { role } = game.world.state, cash = role.numbers['Cash'] ?? 0;
  TowerCtrl.ins().requestTowerSweep(5, true);
  await game.settle();
  expect([TowerModel.ins().getTowerSweep().sweep, (role.numbers['Cash'] ?? 0) > cash]).toEqual([0, true]);
  TowerCtrl.ins().requestTowerSweep(5);
  await game.settle();
  expect(game.told.splice(0)).toEqual(['今日扫荡次数已用完']);
  TowerCtrl.ins().requestTowerSweepBuy(5);
  await game.settle();
  expect([TowerModel.ins().getTowerSweep(), role.numbers['RealYuanBao']]).toEqual([{ sweep: 1, sweepBuy: 4 }, 450]);
});

test('the reward for climbing is taken once', async () => {
  const { game } = await towerAt(6);
  await game.open('TowerPassRewardView', 5);
  game.tap('btnGet');
  game.tap('btnGet');
  await game.settle();
  expect(game.world.state.tasks.taken).toEqual(['2101 1']);
});

test('a new day closes the window, and says so', async () => {
  const { game } = await towerAt(12);
  GameSceneModel.ins().dispatch('EVENT_FIVE_HOUR');
  await game.settle();
  expect(game.front).toBe('ConfirmWin');
  Vmgr.getView('ConfirmWin')!.btns[0]!.raise('tap');
  await game.settle();
  expect(Vmgr.getView('TowerView')).toBeFalsy();
});

test('whatever a player taps here leads back', async () => {
  const { game } = await towerAt(12);
  expect(await tapAll(game, 'TowerView')).toEqual(expect.arrayContaining(['btnSweep', 'btnRank']));
}, 60_000);
