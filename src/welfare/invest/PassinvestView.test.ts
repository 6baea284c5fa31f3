/*
 * Plays the investment in levels from the welfare page: taking rewards, buying a tier, reaching
 * the second tier, the notice after a battle and a line that drops. The tests share one game
 * variable, which begin must fill before any of the helpers is used. The helpers read the view and
 * the world anew on each call, so they show the state after the last step.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { did } from '../../../sandbox/welfare/tasks';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { until } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { List } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { checkInvest } from '../../pve/campaign/campaignLines';
import type { PassinvestItemRenderer, PassLevel } from './PassinvestItemRenderer';
import { PassinvestModel } from './PassinvestModel';
import type { PassinvestView } from './PassinvestView';

const FIRST = 2450, SECOND = 2451;

let game: Game;
const begin = async (won: number, more: object = {}) => {
  // The extra settings are spread last, so a campaign among them replaces the one built from won.
  game = await play({ role: { numbers: { Grade: 40, RealYuanBao: 0 } }, campaign: { won } as any, ...more });
};
/**
 * Changes the world as the server would and waits until the client has caught up.
 */
const change = async (what: () => void) => {
  game.world.world.change(what);
  await game.settle();
};
const open = () => game.open('WelfareView', 2, 11, 2);
/**
 * Looks the view up each time, because a test may leave the page and open it again.
 */
const pane = () => new Seen(Vmgr.getView('WelfareView')!);
const row = (index: number) => (pane().part<List>('list').rowAt(index) as PassinvestItemRenderer).ui;
const diamonds = () => game.world.state.role.numbers['RealYuanBao']!;
const isRed = (no: number) => RedPointModel.ins().getServerRP(no);
/** As a level that has paid everything: on both sides, by type of the tasks. */
const taken = (levels: number, paid = 3201) =>
  Array.from({ length: levels }, (_, i) => [`${paid + i} 1`, `${paid + 300 + i} 1`]).flat();

test('the free reward is taken, the paid one leads to the purchase, and after it one press takes both', async () => {
  await begin(12);
  await open();
  // With 12 levels won the first row can be taken and the third is not reached.
  expect([row(0).btnTake.label, row(2).btnTake.label, isRed(11110), pane().text('btnBuy')]).toEqual(['领 取', '未达成', true, '68元']);
  // Three taps must bring the free reward of 10 once.
  for (let i = 0; i < 3; i++) row(0).btnTake.raise('tap');
  await game.settle();
  await leave(game);
  expect([diamonds(), row(0).btnMore.label]).toEqual([10, '继续领取']);
  // The free side is taken and nothing is bought, so this tap leads to the purchase window.
  row(0).btnMore.raise('tap');
  await game.settle();
  expect(game.front).toBe('InvestBuyPopView');
  await change(() => void charge(game.world.player, FIRST));
  // The purchase closes the window, hides the buy button and lights the red point of the paid
  // side.
  expect([Vmgr.getView('InvestBuyPopView'), pane().shows('btnBuy'), isRed(11101)]).toEqual([undefined, false, true]);
  const before = diamonds(), asked = game.sent(2309).length;
  row(1).btnTake.raise('tap');
  await game.settle();
  // Both sides of the second level arrive through one request and bring 200 together.
  expect([diamonds() - before, game.sent(2309).length - asked, row(1).imgFinish.visible]).toEqual([200, 1, true]);
  // The same tier cannot be bought twice.
  expect(() => charge(game.world.player, FIRST)).toThrow();
});

test('the second tier comes when the first has paid everything, and shows its own levels at the first visit', async () => {
  const period = { no: 0, done: {}, told: [], chests: [] };
  // The list of taken tasks starts with the paid side of the first level. Dropping that entry
  // leaves exactly one reward of the tier to take.
  await begin(100, { passInvest: [1], tasks: { 0: { ...period, taken: taken(10).slice(1) } } });
  await open();
  expect(pane().shows('tabList') && PassinvestModel.ins().getPassInvestList()).toEqual([2]);
  // The second tier is refused while the first still owes a reward.
  expect(() => charge(game.world.player, SECOND)).toThrow();
  // Takes that last reward, which completes the first tier and brings the second.
  row(0).btnMore.raise('tap');
  await game.settle();
  await leave(game);
  const tabs = () => (Vmgr.getView('WelfareView')!.getCurPanel()!.part<any>('grpPane').at(0) as PassinvestView).part<List>('tabList')!;
  expect([tabs().rows.length, PassinvestModel.ins().isPassInvestDrawALl(2)]).toEqual([2, true]);
  tabs().selectedIndex = 1;
  tabs().raise('selected', 1);
  await game.settle();
  // The second tier starts at level 90, within the 100 won, while its third row lies beyond them.
  expect([row(0).labLevel.text, row(0).btnTake.enabled, row(2).btnTake.enabled]).toEqual(['战役通关90关', true, false]);
});

test('after the battle that reaches a level the player hears of it once', async () => {
  // The campaign given here replaces the one made from the 5, so the game starts with 4 levels won
  // and the step below brings the fifth.
  await begin(5, { campaign: { won: 4 } });
  await change(() => {
    game.world.state.campaign.won++;
    did(game.world.player, 'pass');
  });
  await open();
  // The notice is asked for while the welfare page is open. It must not cover the page and comes
  // once that is left.
  checkInvest();
  await game.settle();
  expect(game.front).toBe('WelfareView');
  await leave(game);
  await game.settle();
  expect(game.front).toBe('PassinvertTipWin');
  await leave(game);
  // A second check finds nothing more to tell, so the main view stays in front.
  checkInvest();
  await game.settle();
  expect(game.front).toBe('AirShipView');
});

test('the line drops between a press and its answer, three times: nothing comes twice', async () => {
  await begin(45, { passInvest: [1] });
  const { world } = game;
  for (let i = 0; i < 3; i++) {
    await open();
    const before = diamonds();
    row(i).btnTake.raise('tap');
    // Waits for the world's own count of diamonds instead of settling, so that the line is cut
    // once the reward is booked there.
    await until(() => diamonds() > before);
    world.cut();
    world.lineIs = 'up';
    // Gives the client time to come back before the page is opened for the next row.
    await game.pass(8000);
  }
  await open();
  // The first three levels must be taken on both sides, and the fourth, whose button was not
  // pressed, must keep its own status. The 620 diamonds show that no reward was paid twice.
  const levels = pane().part<List<PassLevel>>('list').rows.items.slice(0, 4);
  expect([diamonds(), levels.map(({ task, freeTask }) => [task.Status, freeTask.Status])])
    .toEqual([3 * 200 + 2 * 10, [[1, 1], [1, 1], [1, 1], [3, 3]]]);
});

test('every button of the pane leads somewhere and back', async () => {
  await begin(45);
  // The purchase button must be among those that were tapped; otherwise the walk could pass
  // without having reached it.
  expect(await tapAll(game, 'WelfareView', 2, 11, 2)).toContain('btnBuy');
});
