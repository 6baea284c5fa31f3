/*
 * Plays the first payments in a sandbox world: when the window comes by itself, how rewards open
 * day by day, and when the icon goes. Payments are charged straight to the world's player, and
 * days pass by turning its clock on. Rewards bring up other windows, so the helpers leave those
 * until the tested one is in front again.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../../sandbox/shop/orders';
import { leave } from '../../../../tests/kit/tapAll';
import { type Game, play } from '../../../../tests/kit/play';
import { DAY } from '../../../framework/util/seconds';
import { CommonIconsHelp } from '../../../main/icons/CommonIconsHelp';
import { ActFirstPayModel } from './ActFirstPayModel';

const ICON = 4;
const WINDOW = 'ActFirstPayMainView';

/**
 * `told` is -1 for a player who has not yet been shown the window; the first test expects it to be
 * 0 once he has seen it.
 */
const begin = (told: number) => play({ role: { numbers: { Grade: 19, RealYuanBao: 0 } }, firstPay: { told } });

let game: Game;

/**
 * The window must be open already: the loop ends only when it is in front again.
 */
const buy = async (id: number) => {
  game.world.world.change(() => void charge(game.world.player, id));
  await game.settle();
  while (game.front !== WINDOW) await leave(game);
};
const tap = async (name: string) => {
  game.tap(name);
  await game.settle();
  while (game.front !== WINDOW) await leave(game);
};
/**
 * Counts copies of the hero, so that a test can compare before and after.
 */
const heroes = () => game.world.state.heroes.list.filter(({ HeroNo }) => HeroNo === 1002).length;

test('a newcomer is offered nothing; who has come some way sees the window once after entering', async () => {
  // The same `told`, but without the grade that `begin` sets: the window must not come.
  game = await play({ firstPay: { told: -1 } });
  await game.pass(3000);
  expect(game.front).toBe('AirShipView');
  game = await begin(-1);
  await game.pass(3000);
  // Noted before leaving, since `leave` changes what is in front.
  const first = game.front;
  await leave(game);
  expect([first, game.front, game.world.state.firstPay.told]).toEqual([WINDOW, 'AirShipView', 0]);
  // `told` is kept over the restart, so the window does not come a second time.
  game.world.restart();
  await game.pass(5000);
  expect(game.front).toBe('AirShipView');
});

test('he pays, the tab lights, and he takes a reward on each of three days', async () => {
  game = await begin(0);
  const before = heroes();
  await game.open(WINDOW);
  await buy(1);
  expect([game.row('tabs', 0).shows('imgRed'), game.row('list', 0).shows('btnGet'), game.row('list', 1).text('labWait')]).toEqual([true, true, '第2天可领']);
  // Each round takes the reward of its day and then turns the clock on by one day, which makes the
  // next row ready.
  for (let day = 0; day < 3; day++) {
    game.row('list', day).tap('btnGet');
    await game.settle();
    while (game.front !== WINDOW) await leave(game);
    expect(game.row('list', day).shows('imgGot')).toBe(true);
    game.world.world.turnOn(DAY);
    await game.settle();
  }
  // All three days together bring one hero. The event stays open, as the other steps are still to
  // be had.
  expect([heroes() - before, ActFirstPayModel.ins().hasAnyRewardCanGet, ActFirstPayModel.ins().isOpen]).toEqual([1, false, true]);
});

test('the gift for collectors is taken on its own tab; with everything taken the icon goes', async () => {
  game = await begin(0);
  const isShown = () => CommonIconsHelp.getIconIsOpen(CommonIconsHelp.getCnf(ICON)!);
  await game.open(WINDOW, 2);
  expect([game.text('labHint'), game.shows('btnCharge'), isShown()]).toEqual(['累计充值198元即可领取', true, true]);
  await buy(5);
  expect(game.shows('btnCharge')).toBe(false);
  // Writes the six rewards of the first two steps as taken, step first and day second, so that
  // only the collectors' gift is left.
  game.world.world.change(() => (game.world.state.firstPay.taken = ['1 1', '1 2', '1 3', '2 1', '2 2', '2 3']));
  game.world.world.turnOn(3 * DAY);
  await game.settle();
  await tap('btnGet');
  expect([game.shows('imgGot'), isShown()]).toEqual([true, false]);
});

test('it opens where a reward waits', async () => {
  game = await begin(0);
  // With the first reward of step 1 gone, the first one waiting after the payment belongs to the
  // second tab, at index 1.
  game.world.state.firstPay.taken = ['1 1'];
  game.world.world.change(() => void charge(game.world.player, 3));
  await game.settle();
  const view = await game.open(WINDOW);
  expect(view.ui.tabs.selectedIndex).toBe(1);
});
