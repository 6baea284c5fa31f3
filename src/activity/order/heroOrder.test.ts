/*
 * Plays the order from the screen down to the state of the sandbox world: a test taps parts of the
 * view, lets the game settle, then compares what is shown, what was sent and what the world has
 * stored. Most steps need the settle before the next look, since answers arrive later. One table
 * of cases skips the screen and feeds records straight to the model, to check where its list
 * begins.
 */
import { expect, test } from 'vitest';
import { addUp, drawReward } from '../../../sandbox/bag/rewards';
import { charge } from '../../../sandbox/shop/orders';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { ThemeActHelper } from '../theme/ThemeActHelper';
import type { ThemeActivityView } from '../theme/ThemeActivityView';
import { HeroOrderCtrl } from './HeroOrderCtrl';
import { HeroOrderModel, type OrderRecord } from './HeroOrderModel';

/**
 * These are functions and not values because the panel can be replaced between steps; each call
 * looks up the one that is current.
 */
const window = () => Vmgr.getView('ThemeActivityView') as ThemeActivityView;
const order = () => new Seen(window().getCurPanel()!);
/**
 * The order's stored state in the world: its experience, the grades taken on the free and on the
 * bought side, and how many grades were bought.
 */
const way = ({ world: { state } }: Game) => state.events[1]!.own[1381] as { exp: number; low: number[]; high: number[]; bought: number };

/**
 * Starts a game with the order open. The given numbers are spread last, so they may also replace
 * the Grade of 60.
 */
async function begin(numbers: Record<string, number> = {}): Promise<Game> {
  const game = await play({ role: { numbers: { Grade: 60, ...numbers } } });
  await game.open('ThemeActivityView', 138, 1);
  return game;
}

async function closeRewards(game: Game) {
  for (const name of ['RewardView', 'RewardView2'] as const) Vclose(name);
  await game.settle();
}

// The task brings 80 of the 100 that a grade needs, so the role stays at grade 0, whose free
// reward can be taken at once.
test('a task fills the bar; what is free is taken, and the bought side once the order is paid for', async () => {
  const game = await begin();
  order().row('tabs', 1).tap();
  await game.settle();
  order().row('list', 0).tap('btnTake');
  await game.settle();
  await closeRewards(game);
  expect([order().text('bar'), way(game).exp]).toEqual(['80/100', 80]);
  order().row('tabs', 0).tap();
  await game.settle();
  order().row('list', 0).tap('btnTake');
  await game.settle();
  await closeRewards(game);
  expect([way(game).low, order().row('list', 0).text('btnMore')]).toEqual([[0], '继续领取']);
  // With the free side taken and the order unpaid, this button leads to the window that sells the
  // order.
  order().row('list', 0).tap('btnMore');
  await game.settle();
  expect([game.front, game.text('btnBuy')]).toEqual(['HeroOrderBuyWin', '68元购买']);
  // The payment happens in the world and not through a tap, so the closed window and the hidden
  // button show that the view reacts to the news of it.
  game.world.world.change(() => void charge(game.world.player, 3160));
  await game.settle();
  expect([Vmgr.getView('HeroOrderBuyWin'), order().shows('btnBuy'), order().row('list', 0).text('btnTake')]).toEqual([undefined, false, '领 取']);
});

test('grades are bought up to the limit of a day, and one press takes all that is ready', async () => {
  const game = await begin({ RealYuanBao: 1000 });
  for (const count of [2, 3]) {
    order().tap('btnBuyLv');
    await game.settle();
    // The window starts at a count of one, so addOne is tapped count - 1 times. The rounds buy 2
    // and 3 grades, 5 in all, for 400.
    for (let i = 1; i < count; i++) game.tap('addOne');
    game.tap('btnBuy');
    await game.settle();
  }
  expect([order().part('labGrade').text, way(game).bought, game.world.state.role.numbers.RealYuanBao]).toEqual(['5', 5, 1000 - 400]);
  order().tap('btnBuyLv');
  expect(game.told).toEqual(['已达今日购买等级上限']);
  // A tap on the row of grade 2 takes grades 0 to 5 in a single message.
  order().row('list', 2).tap('btnTake');
  await game.settle();
  expect([game.sent(2035).length, way(game).low]).toEqual([1, [0, 1, 2, 3, 4, 5]]);
});

// Nothing is taken by hand here, so the rewards have to come by letter once the event is over.
test('tasks that are done and not taken count when the event ends', async () => {
  const game = await begin(), { world, player } = game.world;
  world.change(() => did(player, 'win', 20));
  await game.order('event next');
  // 80 for coming and 50 for the victories reach the second grade.
  const letter = player.state.mail.letters.find(({ title }) => title === '渡星战令');
  expect(letter?.rewards).toEqual(addUp([12240, 12241].flatMap(drawReward)));
});

/**
 * Builds a record from pairs of states, the free side first. The grades are handed over in
 * reverse, so a model that relied on their order would fail. The cast allows for the fields that
 * are left out.
 */
function record(states: readonly (readonly [low: number, high: number])[]): OrderRecord {
  const grades = states.map(([c_reward_state, h_reward_state], no) => ({ no, c_reward_state, h_reward_state, is_node: 0, MaxExp: 100 }));
  return { act_type: 138, actsub_type: 9, tab_no: 1389, is_buy: 0, reward_info: grades.reverse() } as unknown as OrderRecord;
}

// As the cases show, 1 is taken, 2 is waiting and 3 is ready. The number is the row where the list
// begins, and the flag tells whether more than one grade is ready: [3, 3] is a single grade, so it
// stays false.
test.each([
  ['the first that is ready', [[1, 2], [3, 2], [2, 2], [3, 2]], 1, true],
  ['the last whose bought side waits', [[1, 2], [1, 2], [2, 2]], 1, false],
  ['the next one', [[1, 1], [2, 2], [2, 2]], 1, false],
  ['the beginning once all is taken', [[1, 1], [1, 1]], 0, false],
  ['a grade with both sides ready, which is one and not two', [[1, 1], [3, 3]], 1, false],
] as const)('the list begins with %s', (_, states, index, takesAll) => {
  const model = HeroOrderModel.ins();
  model.setData(record(states));
  expect([model.index[9], model.isCangetAll]).toEqual([index, takesAll]);
  // Experience is what the grades before add up to: with steps of 100, grade 2 begins at 200.
  expect(model.itemD[9]!.map(({ Id, Experience }) => [Id, Experience])).toEqual(states.map((_, i) => [i, i * 100]));
});

test('the order of guests has numbers of its own', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } });
  void Vmgr.openNamed('NuviThemeActMainView', [2052, 1]);
  await game.settle();
  const view = new Seen(Vmgr.getView('NuviThemeActMainView')!);
  expect(game.sent(1483)).toEqual([{ themeact_no: 2001, tab_no: 1521 }]);
  view.row('list', 0).tap('btnTake');
  await game.settle();
  await closeRewards(game);
  HeroOrderCtrl.ins().sendUpMsg(2001, 1521, 1);
  HeroOrderCtrl.ins().sendAllGetReward(2001, 1521);
  await game.settle();
  // Taking one reward, buying a grade and taking all send one message each under the guests'
  // numbers, and none under 1481, which the next test expects from the other order.
  expect([2199, 2198, 2197, 1481].map((id) => game.sent(id).length)).toEqual([1, 1, 1, 0]);
});

// Both orders write into the same model. After the guests' order has been on top, a tap in the
// first must again send its own message and find its own record, whichever way the player came
// back.
test.each([
  ['theirs is closed', () => Vclose('NuviThemeActMainView')],
  ['a way leads back to it', () => void Vopen('ThemeActivityView', 138, 1)],
])('the order under that of guests is itself again when %s', async (_, goBack) => {
  const game = await begin();
  await Vmgr.openNamed('NuviThemeActMainView', [2052, 1]);
  await game.settle();
  goBack();
  await game.settle();
  order().row('list', 0).tap('btnTake');
  await game.settle();
  expect([HeroOrderModel.ins().getData(1)!.act_type, game.sent(1481).length, ThemeActHelper.openTab!.act_type]).toEqual([138, 1, 138]);
});

test('whatever a player taps in the order and in the lucky bag leads back', async () => {
  const game = await play({}, { account: 'rich' });
  // Looking for a button name among the taps proves that the walk got as far as the event's own
  // page.
  expect(await tapAll(game, 'ThemeActivityView', 138, 1, true)).toContain('btnBuyLv');
  expect(await tapAll(game, 'ThemeActivityView', 110, 1, true)).toContain('btnNext');
});
