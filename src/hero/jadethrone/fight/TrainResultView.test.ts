/*
 * Plays whole trainings from the dummy's window to their end and checks both ways of finishing:
 * the result window, and the floating panel when the battle was hidden behind other screens. The
 * ranking and the records are opened from the same window.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { JadeThroneModel } from '../JadeThroneModel';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import type { FightView } from '../../../battle/view/FightView';

const RESONANCE = 2;

async function training() {
  const game = await play({ campaign: { won: 41, last: 0, taken: [] }, role: { numbers: { Grade: 60 } } });
  // The last argument opens the training window on top of the hall, so the tests start with its
  // buttons at hand.
  await game.open('HeroRareView', RESONANCE, true);
  return game;
}

async function begin(game: Game) {
  game.tap('btnbattle');
  await game.settle();
  // The line-up stands between the window and the battle; its own button starts the fight.
  expect(game.front).toBe('TrainArray');
  game.tap('fight');
  await game.settle();
}

test('sixty seconds against the dummy are a win, and only more damage than ever is a new best', async () => {
  const game = await training();
  expect(game.text('labelHurt')).toBe('暂无记录');
  await begin(game);
  const battle = await game.fight(60);
  await game.settle();
  const { maxhurt } = JadeThroneModel.ins();
  // All 60,000 milliseconds are used up with 0 left, and that is a win. The best is kept as a
  // whole number, so the battle's sum is rounded down first.
  expect([battle.result, battle.allTime, battle._realTime, maxhurt]).toEqual([1, 60_000, 0, Math.floor(battle._bossAllHurt)]);
  expect([game.front, game.shows('imgNewScore'), game.text('txtDamage')]).toEqual(['TrainResultView', true, expect.stringContaining('累计伤害')]);
  // Set on the server, far beyond what the heroes can do in sixty seconds: the second training
  // must neither show the badge nor lower the best.
  game.world.state.training.hurt = 1e15;
  game.tap('rcBg');
  await game.settle();
  await begin(game);
  await game.fight(60);
  await game.settle();
  expect([game.front, game.shows('imgNewScore'), game.world.state.training.hurt]).toEqual(['TrainResultView', false, 1e15]);
});

test('a training that ends behind other screens leads back to its window', async () => {
  const game = await training();
  await begin(game);
  game.tap('btnBag');
  await game.settle();
  // 132 is the fightType of TrainFightView.
  const [view] = [FightCtrl.ins().getFightViewByType(132) as unknown as FightView];
  // Going to the bag cuts the battle off from view, which is why its end shows up as a floating
  // panel.
  expect(view.isCutOut).toBe(true);
  view.skipFight();
  await game.settle();
  expect([game.front, game.text('txtDamage')]).toEqual(['TrainResultFloatPanel', expect.stringContaining('累计伤害')]);
  game.tap('strengBtn');
  await game.settle();
  // The button brings back both windows, the training in front and the star ranks beneath it.
  expect(game.front).toBe('TrainView');
  expect(Vmgr.getView('HeroRareView')).toBeTruthy();
});

test('the ranking has the player at his place; records tell who did what', async () => {
  const game = await training();
  game.world.state.training.hurt = 1e15;
  game.tap('btnrank');
  await game.settle();
  expect(game.text('grpOwn')).toContain('测试者');
  game.tap('btnClose');
  await game.settle();
  game.tap('btnrecord');
  await game.settle();
  // Records are there although the player has not trained in this test.
  expect(game.part('list').rows.length).toBe(5);
  game.tap('btnData');
  await game.settle();
  expect(game.front).toBe('StatisticsResult');
});
