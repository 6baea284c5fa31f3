/*
 * Plays the relic tower against a simulated server: each test sets up a board state, opens the
 * window, acts by taps or RelicCtrl calls, and checks messages, models and what is on the screen.
 * Time passes when a test says so, with game.pass or the world's clock. Answers of the server can
 * be delayed or refused through the visit's troubles, which is how the tests reach late and
 * failing replies.
 */
import { expect, test, vi } from 'vitest';
import { putOn, tellBoard } from '../../../../sandbox/pve/relic/board';
import type { State } from '../../../../sandbox/slice';
import { type Game, play } from '../../../../tests/kit/play';
import { until } from '../../../../tests/kit/start';
import { InBattleWin } from '../../../battle/curtain/InBattleWin';
import { random } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { Vclose, Vmgr } from '../../../framework/view/ViewMgr';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const [RIVAL, GIFT] = [3, 8];
/**
 * With this cell also listed in left, its guard is still waiting there.
 */
const GUARD_CELL = 5;

/** A board of the first area, where the hero has got that far. */
const board = (more: Partial<State['relic']>) => ({
  relic: {
    score: 10, hard: 1, until: 0, cell: 1, left: [], used: [], actions: 0, buffs: 0, isFirst: false, taken: [],
    box: { coins: 0, seconds: 0, since: 0 }, bosses: [], bossBoxes: [],
    isShow: true, isSkip: false, isMotion: false, wishes: [GIFT, 4, RIVAL, 7], guards: 0, logs: [], ...more,
  },
  role: { numbers: { Grade: 80, CamAttackScore: 10 } },
});

/**
 * The bodies of all messages with this id, in the order they were sent.
 */
const sent = (game: Game, id: number) => game.world.sent.filter((one) => one.id === id).map(({ body }) => body);

/** Answers which windows of events were asked for. */
async function enter(game: Game) {
  // The spy lets the calls through and just records them. It has to be in place before the window
  // opens, so that an event coming up on entry is counted too.
  const asked = vi.spyOn(Vmgr as unknown as { getCtor(window: unknown): unknown }, 'getCtor');
  await game.open('RelicTowerView');
  await game.settle();
  return () => asked.mock.calls.map(([window]) => `${window as string}`).filter((name) => /^RelicEvent/.test(name));
}

test('four cards lead up the board, and are back after the last one; what waits at the end opens when he is there', async () => {
  const game = await play(board({ cell: 10 })), events = await enter(game), { mapView } = Vmgr.getView('RelicTowerView')!.ui;
  // The first tap shows where the card would lead, 10 + 2 = 12, and sends nothing yet.
  game.tap('card2');
  await game.settle();
  expect([RelicModel.ins().next_step_show, sent(game, 1182)]).toEqual([12, []]);
  // The second tap on the same card plays it.
  game.tap('card2');
  await until(() => RelicModel.ins().isRun);
  // While he is walking, no event window may have been asked for.
  expect(events()).toEqual([]);
  // Two hops of 300 ms are well over by then.
  await game.pass(1500);
  expect([RelicModel.ins().isRun, events(), RelicModel.ins().uiInfo?.use_step]).toEqual([false, ['RelicEventPVPView'], [2]]);
  expect(mapView.ui.grpHero.x).toBeGreaterThan(0);
  // From 12 the cards lead to 16, 17 and 20. With the 2 played before, all four are used, so the
  // list of used cards starts empty again.
  for (const card of [4, 1, 3]) {
    RelicCtrl.ins().sendUseStep(card);
    await game.pass(2500);
  }
  expect([RelicModel.ins().uiInfo?.in_degree, RelicModel.ins().uiInfo?.use_step]).toEqual([20, []]);
  expect(events().at(-1)).toBe('RelicEventGuardView');
  // Nobody leaves a guard who stands.
  RelicCtrl.ins().sendUseStep(1);
  await game.settle();
  expect(game.told.at(-1)).toBe('请先击败神使');
});

test('an event that waited comes up again when the board is opened anew', async () => {
  const events = await enter(await play(board({ cell: GUARD_CELL, left: [GUARD_CELL] })));
  expect(events()).toEqual(['RelicEventGuardView']);
});

test('by himself the hero takes what is wished for first, else the smallest card, and ends without cards that are left', async () => {
  // Cards 2 and 4 are left. Card 4 leads to the wished gift on cell 14, so it goes before the
  // smaller 2.
  const game = await play(board({ cell: 10, used: [1, 3], wishes: [GIFT, RIVAL], guards: 3 }));
  await enter(game);
  RelicCtrl.ins().sendSetMotionState(true);
  await game.pass(900);
  expect(sent(game, 1182)).toEqual([{ step_cnt: 4 }]);
  await game.pass(20_000);
  // The gift was taken on the way, and he went on.
  expect(sent(game, 1182).length).toBeGreaterThan(1);
  // The log entry for cell 14 shows that the gift was really taken and not just passed.
  expect(game.world.state.relic.logs.some(({ in_degree }) => in_degree === 14)).toBe(true);
  expect([RelicModel.ins().isMotionAuto, game.text('autoLabel')]).toEqual([false, Lang.FIGHT_MANUAL]);
  // He does not go on without the player, whose answer comes when the tower is closed.
  game.world.player.visit!.troubles.set(1571, 2000);
  RelicCtrl.ins().sendSetMotionState(true);
  Vmgr.close('RelicTowerView');
  // Long enough for the late answer to arrive; it must not set the hero going again.
  await game.pass(4000);
  expect([RelicModel.ins().isMotionAuto, game.world.state.relic.isMotion]).toEqual([false, false]);
});

test('a hero who is refused a step shows no card over his head', async () => {
  const game = await play(board({ cell: 10, guards: 3, actions: 999 }));
  await enter(game);
  RelicCtrl.ins().sendSetMotionState(true);
  await game.pass(2000);
  // One attempt was sent, then the automatic mode ended; it must not try again and again.
  expect([sent(game, 1182).length, RelicModel.ins().isMotionAuto, game.shows('labStep')]).toEqual([1, false, false]);
});

test('a board that comes late says how long it lasts', async () => {
  const game = await play(board({ cell: 10 }));
  // The board's answer comes half a second late, yet the timer must be filled in when the window
  // is open.
  game.world.player.visit!.troubles.set(1173, 500);
  await game.open('RelicTowerView');
  expect(game.text('labGetTimer')).toBe('重置倒计时: 4天17小时');
});

test('by himself the hero goes no further than the end of the board', async () => {
  // The second limit is the last cell of the area, so the hero starts with nowhere to go.
  const [, cell] = RelicHelp.getAreaDegreeLimitsByScore(10), game = await play(board({ cell, guards: 3 }));
  await enter(game);
  game.tap('btnAutoState');
  await game.pass(2000);
  // One message turns the mode on and one turns it off, and the player is told nothing.
  expect([sent(game, 1571).length, game.told, RelicModel.ins().isMotionAuto]).toEqual([2, [], false]);
});

test('a god who takes back his gift on the way says how many blessings went with it', async () => {
  const game = await play(board({ cell: 14, left: [14], buffs: 2, isMotion: true, guards: 3 }));
  await enter(game);
  // Fixes the outcome of chance, so that the god takes the gift back on every run.
  vi.spyOn(random, 'next').mockReturnValue(0);
  RelicCtrl.ins().sendMotionTrigger();
  await game.settle();
  expect(game.told).toEqual(['遗迹之神拿走了你的宝箱并削弱了2层祝福效果']);
});

test('the hero stands where the server has put him', async () => {
  const game = await play(board({ cell: 10 }));
  await enter(game);
  // The numbers are copied here, because grpHero itself is moved later on.
  const { grpHero } = Vmgr.getView('RelicTowerView')!.ui.mapView.ui, { x, y } = grpHero;
  putOn(game.world.player, 23, true);
  tellBoard(game.world.player);
  await game.settle();
  // The board winds upwards: cell 23 lies in the same column as cell 10 but has a smaller y.
  expect([grpHero.x === x, grpHero.y < y]).toEqual([false, true]);
});

test('a skipped battle is over behind the curtain; a refused one does not keep the player there', async () => {
  const lineup = { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 };
  const game = await play({ ...board({ cell: GUARD_CELL, left: [GUARD_CELL], isSkip: true }), lineups: { '51_1': lineup } });
  await enter(game);
  RelicCtrl.ins().openFight(51);
  await game.pass(2000);
  // The skipped battle has left no battle window, and its result lies on top.
  expect([!!InBattleWin.ins(), Vmgr.isTop('CmnCutOutView')]).toEqual([false, true]);
  Vmgr.close('CmnCutOutView');
  // From here on the server refuses 1296, so the second battle cannot begin.
  game.world.player.visit!.troubles.set(1296, 'no');
  RelicCtrl.ins().openFight(51);
  await game.pass(10_000);
  expect(InBattleWin.ins()).toBeFalsy();
});

test('the idle box says that it is full', async () => {
  // Eight hours in the box are enough for the red point.
  const game = await play(board({ box: { coins: 0, seconds: 8 * 3600, since: 0 } }));
  await enter(game);
  expect(game.redDot('comHook')).toBe(true);
});

test('when the week ends the board closes, and its box is paid', async () => {
  const game = await play(board({ cell: 10 }));
  await enter(game);
  // An hour is not enough to end the week, so nothing is paid yet.
  game.world.world.turnOn(3600);
  const earned = () => game.world.player.state.role.numbers.jetpower ?? 0;
  expect(earned()).toBe(0);
  // A second window of the tower is opened, to see that it closes along with the board.
  await game.open('RelicDegreeRewardsView');
  // Eight days go past the end of any week, whatever day the test world starts on.
  game.world.world.turnOn(8 * 86_400);
  await game.settle();
  const isThere = (['RelicTowerView', 'RelicDegreeRewardsView'] as const).map((window) => !!Vmgr.getView(window));
  expect([isThere, RelicModel.ins().uiInfo]).toEqual([[false, false], undefined]);
  expect(earned()).toBeGreaterThan(0);
});

test('each line-up of the board has spirits of its own', async () => {
  // Two spirits for three line-ups: teams 1 and 2 get one each and team 0 stays without, hence 0,
  // 1, 1 at the end.
  const items = [{ Id: 1, ItemNo: 110001, Amount: 1 }, { Id: 2, ItemNo: 110002, Amount: 1 }];
  const game = await play({ ...board({}), bag: { items, lastId: 2 } });
  await enter(game);
  game.tap('btnArrayQi');
  await game.settle();
  for (const team of [1, 2]) {
    game.row('tabTeam', team).tap();
    game.tap('leftSpirt');
    await game.settle();
    game.row('list', 0).tap();
    await game.settle();
    game.row('list', 0).tap();
    await game.settle();
    game.tap('btnUp');
    await game.settle();
    Vclose('SpiritAdPresetView');
  }
  const { _queueDisplay: lineups } = Vmgr.getView('RelicTowerArrayView')!;
  expect(lineups.map(({ oelflist = [] }) => oelflist.length)).toEqual([0, 1, 1]);
});
