/*
 * Plays the tower windows against a simulated server, from taps and drags to the state that is
 * stored there. towerAt starts a game with a given number of won main floors and opens the window;
 * challenge begins the next fight. From there the tests let time pass and compare three things:
 * the window in front, the messages sent or told, and the server's tower state. Waiting times
 * matter, because openings, animations and the automatic next floor need them.
 */
import { expect, test, vi } from 'vitest';
import { nextWeek } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { FightModel } from '../../battle/flow/FightModel';
import type { FightView } from '../../battle/view/FightView';
import { frames, time, touches } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { DAY } from '../../framework/util/seconds';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { MAIN_TOWER } from './TowerConst';
import { TowerCtrl } from './TowerCtrl';
import { TowerHelper } from './TowerHelper';
import { TowerModel } from './TowerModel';

/** Minutes west of Greenwich, and five in the morning there. */
const SHANGHAI = -480;
/**
 * 21:00 UTC is 05:00 on the next day eight hours further east; divided by 1000, as serverTime is
 * set in seconds here.
 */
const FIVE = Date.UTC(2024, 4, 1, 21) / 1000;

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 12 }, (_, i) => hero(i + 1)), lastId: 12 }, campaign = { won: 250, last: 0, taken: [1, 2, 3] };

/** Somebody who has won so many floors of the main tower, with the towers on his screen. */
async function towerAt(lv: number) {
  // The four sub-towers, kinds 1 to 4, stand at floor 2, so their next floor is 3; the main tower,
  // kind 5, stands at lv.
  const tower = { lv: { 1: 2, 2: 2, 3: 2, 4: 2, 5: lv }, fights: {}, day: 0, swept: 0, bought: 0, guide: 2 };
  const game = await play({ heroes, campaign, tower, role: { numbers: { Grade: 999, RealYuanBao: 500 } } });
  TowerCtrl.ins().openView();
  await game.pass(1500);
  return { game, items: Vmgr.getView('TowerView')!.ui.wheel.items };
}

test('another tower brings its own floors; one that is closed today says when it opens', async () => {
  const { game, items } = await towerAt(12);
  expect([game.front, TowerModel.ins().currTowerNum, game.text('btnChallenge')]).toEqual(['TowerView', 13, '挑 战']);
  // Which sub-towers are open depends on the day, so both are searched for and not named by kind.
  const shut = items.find(({ data }) => data.isOpen !== 1)!, open = items.find(({ data }) => data.isOpen === 1 && data.kind < 5)!;
  shut.raise('tap');
  await game.pass(1000);
  const { kind } = shut.data, reason = TowerHelper.getSubTowerName(kind) + TowerHelper.getOpenTimeDesc(kind);
  // splice empties the list of told messages, so later checks see new ones only. The single
  // message 378 is the one from opening the window: tapping the closed tower has sent nothing.
  expect([game.told.splice(0), game.sent(378).length]).toEqual([[reason], 1]);
  open.raise('tap');
  await game.pass(1500);
  expect([game.sent(378).at(-1), TowerModel.ins().currTowerNum, game.shows('btnSweep')]).toEqual([{ kind: open.data.kind }, 3, false]);
});

test('who has won his first floors is shown once where he goes on', async () => {
  const { game } = await towerAt(1), hint = () => Vmgr.getView('GuideView1');
  expect([hint()?.currStepId, hint()?.ui.imgRing.visible]).toEqual([20322, true]);
  Vclose('GuideView1');
  Vclose('TowerView');
  // Opened a second time with the same progress, the window must not bring the hint back.
  TowerCtrl.ins().openView();
  await game.pass(1500);
  expect([game.front, hint()]).toEqual(['TowerView', undefined]);
});

test('who comes back without a victory finds the floors beside the next one smaller, as before', async () => {
  const { game } = await towerAt(12);
  // Choosing the same tower again rebuilds the floors without any win in between.
  TowerCtrl.ins().requestChooseTower(MAIN_TOWER);
  await game.pass(1000);
  const next = Vmgr.getView('TowerView')!.ui.floors.selectIndex;
  // The next floor stands at full size and its neighbour at 0.8.
  expect([0, 1].map((by) => game.row('listTower', next + by).part('grpBody').scale)).toEqual([1, 0.8]);
});

test('the wheel follows the finger and snaps; from a closed tower it turns back', async () => {
  const { game } = await towerAt(12), { wheel } = Vmgr.getView('TowerView')!.ui, { touchGroup, itemGroup } = wheel.ui;
  // Moves the finger along a circle of radius 170 around 240, 240 in 18 steps. With 4 degrees a
  // step that makes 72, one of five slots; a negative way turns back.
  const drag = async (way: number) => {
    for (let i = 0; i <= 18; i++) {
      const angle = (i * way * Math.PI) / 180, { x, y } = touchGroup.toStage(240 + 170 * Math.cos(angle), 240 + 170 * Math.sin(angle));
      if (i) touches.move(0, x, y);
      else touches.down(0, x, y);
      if (i === 18) touches.up(0, x, y);
    }
    // Leaves the wheel time to snap before it is read.
    await game.pass(1500);
    // A rotation that divides by 72 without remainder means that a slot has snapped in. The last
    // number counts what the player was told, 1 when the tower was closed.
    return [TowerModel.ins().getSelectKind(), Math.round(itemGroup.rotation) % 72, game.told.splice(0).length];
  };
  // The fifth slot is chosen; behind it lies the first one, and the fourth is closed.
  expect([await drag(4), await drag(-4), await drag(-4)]).toEqual([[1, 0, 0], [5, 0, 0], [5, 0, 1]]);
});

test('who is told of new towers before five in the morning sees those of the new day then', async () => {
  const { game } = await towerAt(12), { world } = game.world;
  // Puts the clock ten seconds before the change of day, so that the 15 seconds below cross it
  // while the window is open.
  world.turnOn(nextWeek(world) + DAY - world.now - 10);
  Vclose('TowerView');
  await game.open('TowerChildActivateWin');
  TowerCtrl.ins().requestTowerMain();
  await game.settle();
  const before = game.text('list');
  await game.pass(15_000);
  expect([before, game.text('list')]).toEqual(['命运分殿·一 命运分殿·二', '命运分殿·三 命运分殿·四']);
});

/** Begins the floor that is next. */
async function challenge(game: Game) {
  // The first tap brings up the button for the fight, which is why a second passes before it is
  // tapped.
  game.tap('btnChallenge');
  await game.pass(1000);
  game.tap('fight');
  await game.pass(3000);
}

test('a floor is won once, and opens what waits for it; whoever leaves sees the next one', async () => {
  // A function, so that the same question can be asked before the win and after it.
  const { game } = await towerAt(14), isOpen = () => ActivateUtils.checkIsOpen(Func.STAR_CHAPTERS), before = isOpen();
  await challenge(game);
  await game.fight();
  await game.pass(3000);
  const { lv, fights } = game.world.state.tower;
  // The server holds floor 15 as reached with one single record for it, and the waiting function
  // has opened with that floor.
  expect([lv[5], fights[5]!.map((fight) => fight.lv), before, isOpen()]).toEqual([15, [15], false, true]);
  await leave(game);
  await game.pass(3000);
  expect([game.front, TowerModel.ins().currentTowerInfo?.TowerNum]).toEqual(['TowerView', 16]);
});

test('whoever has won his first floor hears that he can sweep now', async () => {
  const { game } = await towerAt(0);
  await challenge(game);
  await game.fight();
  await game.pass(3000);
  await leave(game);
  expect(game.redDot('btnSweep')).toBe(true);
});

test('from the floors that the client fights over one of the server to the first for two teams', async () => {
  const { game } = await towerAt(798), seen: unknown[] = [];
  await challenge(game);
  for (let floor = 799; floor <= 800; floor++) {
    // Noted at the start of each floor, since the window and isUnder tell who fights it: 799 is
    // fought in TowerFightView, 800 in TowerFight2View with isUnder set.
    seen.push([game.front, TowerModel.ins().isUnder]);
    // Goes on in half seconds until the result shows, and gives up after 90 seconds a floor.
    for (let ms = 0; ms < 90_000 && game.front !== 'ToweFightResultView'; ms += 500) await game.pass(500);
    expect([game.front, game.world.state.tower.lv[5]]).toEqual(['ToweFightResultView', floor]);
    // Long enough for the countdown on the result to run out and start the next floor; after 800
    // this begins 801.
    await game.pass(13_000);
  }
  expect(seen).toEqual([['TowerFightView', false], ['TowerFight2View', true]]);
  // Floor 800 is asked for with one message and 801 with another, each sent once.
  expect([game.sent(2537), game.sent(1316)]).toEqual([[{ lv: 800, kind: 5 }], [{ lv: 801, kind: 5 }]]);
});

test('behind the last floor of the main tower the hard ones begin', async () => {
  // With 900 floors won, the next challenge must lead to a fight without any message to the
  // player.
  const { game } = await towerAt(900);
  await challenge(game);
  expect([game.front, game.told]).toEqual(['TowerFightView', []]);
});

test('a floor of the main tower is won behind a sub-tower, whose floors stay', async () => {
  const { game, items } = await towerAt(12), model = TowerModel.ins();
  await challenge(game);
  // Takes the fight off the screen while it goes on, so that a sub-tower can be chosen before it
  // ends.
  FightModel.ins().cutOutFight();
  const open = items.find(({ data }) => data.isOpen === 1 && data.kind < 5)!;
  open.raise('tap');
  await game.pass(1500);
  await game.fight(60);
  await game.pass(1000);
  const { selected } = Vmgr.getView('TowerView')!.ui.floors, { kind } = open.data;
  expect([game.front, game.world.state.tower.lv[5]]).toEqual(['TowerFightResultFloatPanel', 13]);
  // The win counts for kind 5 on the server, but the model and the selected floor still show floor
  // 3 of the sub-tower.
  expect([model.getSelectKind(), model.currTowerNum, selected!.selectKind, selected!.TowerNum]).toEqual([kind, 3, kind, 3]);
});

test('the line is lost behind a won floor: its reward comes once', async () => {
  // The cash is noted before the fight, as the reward is checked by the difference.
  const { game } = await towerAt(12), { numbers } = game.world.state.role, { visit } = game.world.player, cash = numbers['Cash'] ?? 0;
  await challenge(game);
  visit!.troubles.set(102, 2000);
  (layers.LAYER_FIGHT.at(0) as FightView).skipFight();
  // Steps one frame at a time, so that the line can be cut right after message 102 has gone out
  // and not some seconds later.
  for (let ms = 0; ms < 1000 && !game.sent(102).length; ms += 16) frames.frame(16);
  visit!.leave();
  // Gives the game six seconds to come back and finish what was open.
  for (let i = 0; i < 12; i++) await game.pass(500);
  // A reward paid twice would show a difference above 4000.
  expect([game.world.state.tower.lv[5], (numbers['Cash'] ?? 0) - cash, game.front]).toEqual([13, 4000, 'ToweFightResultView']);
});

test('the ranking has the highest first and the own place below; its fights can be seen', async () => {
  const { game } = await towerAt(12);
  game.tap('btnRank');
  await game.settle();
  const floors = Vmgr.getView('TowerRankView')!.ui.list.rows.items.map(({ TowerNum }) => TowerNum);
  // Compares the floors with a sorted copy of themselves, so the test holds whatever players the
  // ranking contains.
  expect([floors, game.text('own')]).toEqual([[...floors].sort((a, b) => b - a), expect.stringContaining('测试者')]);
  game.row('list', 0).tap('btnData');
  await game.pass(1500);
  expect(game.front).toBe('StatisticsResult');
});

test('the next floor begins by itself, in the same window', async () => {
  const { game } = await towerAt(12);
  await challenge(game);
  // Kept to compare by identity later: the next floor has to use this same window and not a new
  // one.
  const view = Vmgr.getView('TowerFightView');
  await game.fight();
  await game.pass(3000);
  expect([game.front, game.text('down').includes('秒后自动下一关')]).toEqual(['ToweFightResultView', true]);
  await game.pass(12_000);
  // After the countdown floor 14 has been asked for once, without a tap.
  expect([game.front, Vmgr.getView('TowerFightView') === view, game.sent(847)]).toEqual(['TowerFightView', true, [{ lv: 14, kind: 5 }]]);
  await game.fight();
  await game.pass(1000);
  expect(game.world.state.tower.lv[5]).toBe(14);
});

test('sweeping pays and counts down; one more costs diamonds', async () => {
  const { game } = await towerAt(12), { role } = game.world.state, cash = role.numbers['Cash'] ?? 0;
  // Afterwards no sweep is left, which the next request needs in order to be refused.
  TowerCtrl.ins().requestTowerSweep(5, true);
  await game.settle();
  expect([TowerModel.ins().getTowerSweep().sweep, (role.numbers['Cash'] ?? 0) > cash]).toEqual([0, true]);
  TowerCtrl.ins().requestTowerSweep(5);
  await game.settle();
  expect(game.told.splice(0)).toEqual(['今日扫荡次数已用完']);
  TowerCtrl.ins().requestTowerSweepBuy(5);
  await game.settle();
  // The purchase takes 50 of the 500 diamonds and brings one sweep.
  expect([TowerModel.ins().getTowerSweep(), role.numbers['RealYuanBao']]).toEqual([{ sweep: 1, sweepBuy: 4 }, 450]);
});

test('the reward for climbing is taken once', async () => {
  const { game } = await towerAt(6);
  await game.open('TowerPassRewardView', 5);
  // Tapped twice before any answer can arrive; the server must still note the reward once.
  game.row('list', 0).tap('btnTake');
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect(game.world.state.tasks[0]!.taken).toEqual(['2101 1']);
});

test('a new day closes the window with what lies over it, and says so once', async () => {
  // The spy counts how often the question is shown, as a second one could lie hidden behind the
  // first.
  const { game } = await towerAt(12), ask = vi.spyOn(ConfirmWin, 'show');
  await game.open('MainTowerSweepView');
  time.setZone(SHANGHAI);
  // Three seconds before five, so that the five seconds passed next cross the change of day.
  GameSceneModel.ins().serverTime = FIVE - 3;
  await game.pass(5000);
  expect([game.front, ask.mock.calls.length]).toEqual(['ConfirmWin', 1]);
  Vmgr.getView('ConfirmWin')!.btns[0]!.raise('tap');
  await game.settle();
  // Confirming has to close the sweep window on top as well as the tower window under it.
  expect([Vmgr.getView('TowerView'), Vmgr.getView('MainTowerSweepView')].some(Boolean)).toBe(false);
});

test('whatever a player taps here leads back', async () => {
  const { game } = await towerAt(12);
  // At least these two buttons must have been tapped; others may be in the list too.
  expect(await tapAll(game, 'TowerView')).toEqual(expect.arrayContaining(['btnSweep', 'btnRank']));
});
