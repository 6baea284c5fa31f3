/*
 * Opens the result window in a played game and checks both outcomes, the countdown and the names
 * of battles, then the badge that marks a battle going on behind. Time moves only in frames that
 * the tests ask for, once a window is open.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import { frames, stage, touches } from '../../engine';
import { BackFightCom } from './BackFightCom';

let game: Game;
beforeEach(async () => (game = await play()));

const FRAME = 10;
/**
 * Goes in steps of 10 ms, so that timers come due one after the other as in play; 95 would pass
 * 100.
 */
const pass = (ms: number) => {
  for (let t = 0; t < ms; t += FRAME) frames.frame(FRAME);
};
const item = (no: number) => ({ tagtype: 'item', no, count: 2 });

test('a victory shows what it brought, counts down, closes and says so once', async () => {
  const closeFun = vi.fn();
  const view = await game.open('CmnCutOutView', { state: 1, fightType: 1, rew: [10001, 10002, 10003, 10004, 10005].map(item), closeFun });
  expect([view.ui.list.rows.length, view.ui.list.arrange!.kind, game.text('btnBack'), game.shows('btnData')]).toEqual([5, 'grid', '返回玩法', false]);
  // A second may already have gone while the window opened, hence 6 or 7.
  expect(game.text('labTips')).toMatch(/^[67]秒后关闭$/);
  // The count starts at 7 and closes below 0, which takes eight ticks of a second; nine seconds
  // leave room.
  pass(9000);
  expect([view.stage, closeFun.mock.calls.length]).toEqual([null, 1]);
});

test('a defeat offers ways to become stronger; a tap beside it closes it, but not at once', async () => {
  const view = await game.open('CmnCutOutView', { state: 0, fName: '3-7', fIds: ['5', '6'] });
  expect([game.text('lblFight'), game.text('btnBack'), game.shows('gpContent'), game.shows('btnData')]).toEqual(['当前战斗：3-7', '变强小助手', false, true]);
  expect(view.ui.list.rows.length).toBeGreaterThan(1);
  // Opened again so that the second in which taps do nothing starts here, however long loading
  // took.
  view.open({ state: 0 });
  const tap = () => {
    touches.down(0, 20, 1200);
    touches.up(0, 20, 1200);
    return view.stage;
  };
  expect(tap()).toBe(stage);
  pass(1000);
  expect(tap()).toBe(null);
});

test.each([[149, '符灵'], [63, '命运之殿'], [74, '裂隙·左路']])('the end of battle %i names all teams together: %s', async (fightType, name) => {
  await game.open('CmnCutOutView', { state: 0, fightType });
  expect(game.text('lblFight')).toBe(`当前战斗：${name}`);
});

test('an entrance shows that its battle goes on', () => {
  const badge = stage.add(new BackFightCom());
  const battle = vi.spyOn(FightCtrl.ins(), 'getFightViewByType').mockReturnValue(undefined);
  badge.fightTypeAry = [74, 75];
  expect(badge.count).toBe(0);
  // Only the second of the two types has a battle, which is enough for the badge.
  battle.mockImplementation((type) => (type === 75 ? ({} as never) : undefined));
  FightModel.ins().dispatch('EVENT_BATLE_OPEN');
  // Sent twice on purpose: the badge must still hold one animation.
  FightModel.ins().dispatch('EVENT_BATLE_OPEN');
  frames.frame(16);
  expect(badge.count).toBe(1);
  battle.mockReturnValue(undefined);
  FightModel.ins().dispatch('EVENT_BATLE_CLOSE');
  frames.frame(16);
  expect(badge.count).toBe(0);
});
