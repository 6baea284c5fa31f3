/*
 * Plays campaign and tower battles through a whole game from the test kit and checks how they end:
 * with a refused, late or lost answer, with a tab tapped meanwhile, or with another battle in the
 * same window. Most tests open a battle with begin, disturb message 102 or the line, and then let
 * the game settle. What they check is which window is in front, whether FightCtrl still has a
 * view, and how often the win was counted.
 */
import { expect, test, vi } from 'vitest';
import { orderFight } from '../../../sandbox/battle/orders';
import { openFight } from '../../../tests/kit/openFight';
import { type Game, play } from '../../../tests/kit/play';
import { until } from '../../../tests/kit/start';
import { frames } from '../../engine';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import { FightType } from '../sim/fightTypes';
import type { FightView } from './FightView';

/**
 * Gives undefined once the view is gone, which the tests below take as the sign that the battle
 * has been left.
 */
const battleIn = () => FightCtrl.ins().getFightViewByType(FightType.CAMPAIGN) as FightView | undefined;

async function begin(game: Game): Promise<FightView> {
  await openFight(game, FightType.CAMPAIGN);
  return battleIn()!;
}

/**
 * The visit is there only once the game is connected, so this comes after begin. The same map also
 * takes a number: 3000 stands in place of 'no' further down.
 */
const refuse = (game: Game, id: number) => game.world.player.visit!.troubles.set(id, 'no');

test('who gets no result can leave, and does not meet that battle again', async () => {
  const game = await play();
  await begin(game);
  refuse(game, 102);
  await game.fight(60);
  await game.settle();
  // The refused battle is still on the screen here, so its own exit button can be tapped next.
  expect(battleIn()!.isCutOut).toBe(false);
  game.tap('btnExit');
  await game.settle();
  expect(battleIn()).toBeUndefined();

  // The campaign is tapped below, instead of the way out.
  await begin(game);
  refuse(game, 102);
  await game.fight(60);
  await game.settle();
  FightModel.ins().cutOutFight();
  expect([battleIn(), FightCtrl.ins().returnFightView(FightType.CAMPAIGN)]).toEqual([undefined, false]);

  // Nobody looks at it when the refusal comes.
  const behind = await begin(game);
  // Cut out before it is skipped, so the refusal finds the view in the background. It has to go
  // without a tap.
  behind.cutOutFight(true);
  refuse(game, 102);
  behind.skipFight();
  await game.settle();
  expect(battleIn()).toBeUndefined();
});

test('how fast battles go, and who decides in them, stays as the player has left it', async () => {
  const game = await play({ settings: { Speed: 2, Way: 1 } }), view = await begin(game);
  expect([view.getTimeScale(false), view.isAuto()]).toEqual([2, false]);
  game.tap('btnAuto');
  await game.settle();
  expect([view.isAuto(), game.world.state.settings]).toMatchObject([true, { Speed: 2, Way: 2 }]);
  Vclose(view);
});

test('a line that is lost in the battle costs nothing: the win counts once, and its window comes', async () => {
  const game = await play({ role: { numbers: { Grade: 999 } } });
  // Both rounds share one game, so the wins add up: 1 after the first round, 2 after the second.
  for (const leaves of [false, true]) {
    const view = await begin(game);
    game.world.player.visit!.leave();
    // Nothing is awaited in this loop, so no promise gets its turn between the loss of the line
    // and the end of the battle.
    while (!view.battle.isFinish) frames.frame(60);
    if (leaves) Vclose(view);
    await game.pass(5000);
    expect([game.front, game.world.state.battles.won]).toEqual([
      leaves ? 'BattleFightResultFloatPanel' : 'BaseFightResult', { [FightType.CAMPAIGN]: leaves ? 2 : 1 },
    ]);
    Vclose(Vmgr.getTop()!);
    await game.settle();
    expect(battleIn()).toBeUndefined();
  }
});

test('the answer that a lost line has swallowed comes after all, and the win counts once', async () => {
  const game = await play({ role: { numbers: { Grade: 999 } } }), view = await begin(game), { visit } = game.world.player;
  visit!.troubles.set(102, 3000);
  await game.fight(60);
  // The line may go only after message 102 is sent, or there would be no answer to lose.
  await until(() => game.sent(102).length);
  visit!.leave();
  await game.pass(5000);
  expect([game.front, view.fightResult?.result, game.world.state.battles.won]).toEqual(['BaseFightResult', 1, { [FightType.CAMPAIGN]: 1 }]);
});

test('a tab that does not open leaves the battle on the screen', async () => {
  const game = await play(), view = await begin(game), load = vi.spyOn(viewCode, 'load').mockResolvedValueOnce(null);
  // Another test may have brought it.
  const { find } = viewCode, finds = vi.spyOn(viewCode, 'find');
  // The real find was taken before the spy replaced it, so this call does not come back to the
  // mock.
  finds.mockImplementation((name) => (name === 'ArenaView' ? null : find.call(viewCode, name)));
  game.tap('btnAdVebture');
  await game.settle();
  expect([load.mock.calls[0], view.isCutOut]).toEqual([['ArenaView'], false]);
  load.mockRestore();
  finds.mockRestore();
  game.tap('btnBag');
  await game.settle();
  expect([game.front, view.isCutOut]).toEqual(['BagView', true]);
  Vclose(view);
});

test('a battle whose window shows another one takes its place, and is fought', async () => {
  const game = await play(), { world } = game.world, towers = [13, 14];
  for (const type of towers) {
    world.change(() => void orderFight(game.world.player, type, ['strong']));
    await game.pass(500);
    game.tap('fight');
    await game.pass(700);
    expect([game.front, FightCtrl.ins().getFightViewByType(type)?.isShow]).toEqual(['TowerFightView', true]);
  }
  // The second tower battle has taken the window, so the first type has no view any more.
  expect(FightCtrl.ins().getFightViewByType(towers[0]!)).toBeUndefined();
  Vclose('TowerFightView');
});

test('three battles in one window: each has the whole time and its own fighters, and reports for itself', async () => {
  const game = await play(), view = await begin(game), seen: unknown[] = [], reports: unknown[] = [];
  for (let wave = 1; wave <= 3; wave++) {
    const { battle } = view;
    // Noted before the skip, while the battle still has its whole time.
    seen.push([battle._realTime, battle.isEnd, view.fid]);
    view.skipFight();
    await game.settle();
    reports.push(...view.getUpLoadRecord());
    if (wave < 3) FightCtrl.ins().nextFight(FightType.CAMPAIGN);
    await game.settle();
  }
  const told = game.sent(102);
  expect(seen).toEqual(told.map(({ fid }) => [90_000, false, fid]));
  // Sets drop duplicates, so a size of 3 proves that no two waves shared a fid or a report.
  expect([new Set(told.map(({ fid }) => fid)).size, new Set(reports).size, game.world.state.battles.won]).toEqual([
    3, 3, { [FightType.CAMPAIGN]: 3 },
  ]);
});
