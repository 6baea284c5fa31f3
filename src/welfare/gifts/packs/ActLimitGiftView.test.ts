/*
 * Plays the pack windows against a sandbox world: where rewards lie, what a purchase and the end
 * of the offers do, and how the announcing window gives way to others. A test changes the world or
 * pushes a message and then lets the game settle before it looks at the client. `far` is the start
 * shared by two of the tests.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../../sandbox/shop/orders';
import { endOffers } from '../../../../sandbox/welfare/offers';
import { play } from '../../../../tests/kit/play';
import { until } from '../../../../tests/kit/start';
import { tapAll } from '../../../../tests/kit/tapAll';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';

const [NORMAL, SPIRIT, GRID] = [1001, 80001, 110001];

/** Somebody to whom all packs are offered, and who has seen the one that announces itself. */
async function far() {
  const game = await play({ offers: {}, role: { numbers: { Grade: 80, RealYuanBao: 0 } }, campaign: { won: 41, last: 0, taken: [] } });
  await game.pass(3000);
  expect(game.front).toBe('ActLGPopUpGameGirdView');
  Vmgr.close('ActLGPopUpGameGirdView');
  return game;
}

test('each kind of pack has its own places; a bought one says so, and the next payment is refused', async () => {
  const game = await far(), { player, world } = game.world, view = await game.open('ActLimitGiftView', NORMAL);
  // Gives the x of each slot, or false for a hidden one. [143, 301, 467, false] is thus a pack
  // with three rewards, laid out by the row for three.
  const places = (group: number) => [0, 1, 2, 3].map((i) => game.shows(`item${group}_${i}`) && game.part(`item${group}_${i}`).x);
  expect([places(1), game.shows('grpZk1'), game.shows('grpReward2')]).toEqual([[143, 301, 467, false], true, false]);
  view.open(SPIRIT);
  await game.settle();
  expect([places(2), game.shows('grpZk2'), game.shows('grpReward1')]).toEqual([[157, 320, 470, false], true, false]);
  view.open(GRID);
  await game.settle();
  // Four rewards here, so the x values come from the row for four; the slots are again those of
  // group 2.
  expect([places(2), game.shows('grpZk3')]).toEqual([[86, 225, 363, 502], true]);
  view.open(NORMAL);
  await game.settle();
  const asked: unknown[] = [];
  // Replaced before the tap, so that the button merely records what it would pay for. The purchase
  // itself is made by `charge` in the world.
  RoleCtrl.ins().pay = (...what) => void asked.push(what);
  game.tap('btnBuy');
  world.change(() => void charge(player, 1421));
  await game.settle();
  // The purchase may bring other windows to the front, and they are closed one by one until the
  // pack's window is on top.
  while (game.front !== 'ActLimitGiftView') Vmgr.close(Vmgr.getTop()!.name as never);
  expect([game.part('btnBuy').label, game.part('btnBuy').enabled, asked]).toEqual(['已售馨', false, [[1421, 'limitact:1001']]]);
  // One purchase uses this pack up: the button is off, and the world refuses a second payment too.
  expect(() => charge(player, 1421)).toThrow();
  world.change(() => endOffers(player));
  await game.pass(12_000);
  // With no offer left the window closes itself and says why.
  expect([Vmgr.getView('ActLimitGiftView'), ActLimitGiftsModel.ins().isGiftPopUpOpen(), game.told]).toEqual([undefined, false, ['活动已结束']]);
});

test('a new pack announces itself once, and comes back after what is more important', async () => {
  const game = await play({ offers: {} }), { world, player, state } = game.world;
  await game.pass(3000);
  state.role.numbers.Grade = 25;
  world.turnOn(0);
  await until(() => game.front === 'ActLGPopUpView2');
  await game.settle();
  expect([game.front, game.text('banner')]).toEqual(['ActLGPopUpView2', '新锐礼包']);
  player.push(459, { grade: 10, rinfo: [] });
  await game.settle();
  // The announcing window is not merely covered but gone, and returns by itself once the level-up
  // window closes.
  expect([game.front, Vmgr.getView('ActLGPopUpView2')]).toEqual(['ActivateLevelUpPopView', undefined]);
  Vmgr.close('ActivateLevelUpPopView');
  await game.settle();
  expect(game.front).toBe('ActLGPopUpView2');
  // Bought from outside the window, which has to notice the model's update and leave.
  world.change(() => void charge(player, 1421));
  await game.settle();
  expect(Vmgr.getView('ActLGPopUpView2')).toBeUndefined();
});

test('everything in the window can be tapped, and left', async () => {
  // Asking for the buy button by name makes the test fail if the tapping never got that far.
  expect(await tapAll(await far(), 'ActLimitGiftView')).toContain('btnBuy');
});
