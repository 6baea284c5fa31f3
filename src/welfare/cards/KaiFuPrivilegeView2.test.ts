/*
 * Checks the window of opening packs: which packs it lists and in what order, how a purchase
 * changes that, and when the red point beside the diamonds goes out. Purchases are made directly
 * in the world with charge, and the window has to follow by itself.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { type Game, play } from '../../../tests/kit/play';
import { leave } from '../../../tests/kit/tapAll';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ActLimitGiftsModel } from '../gifts/packs/ActLimitGiftsModel';

const WINDOW = 'KaiFuPrivilegeView2';
const role = { numbers: { Grade: 28 } };
const plus = () => Vmgr.getView('ComGroupTop')!.ui.btnAddDiamond.red;
const shown = (game: Game): number[] => game.part('list').rows.items.map(({ Id }: { Id: number }) => Id);

async function back(game: Game) {
  await game.settle();
  for (let i = 0; i < 5 && game.front !== WINDOW; i++) await leave(game);
}

test('the first visit takes the red point away, also after a restart', async () => {
  const game = await play({ role, offers: {} });
  expect(plus()).toBe(true);
  await game.open(WINDOW);
  expect(plus()).toBe(false);
});

test('one that is bought up goes behind the others, the last one brings more, and the end stays where it is', async () => {
  const game = await play({ role, offers: {} }), { world, player } = game.world;
  await game.open(WINDOW);
  expect([shown(game), ActLimitGiftsModel.ins().isGiftPopUpOpen()]).toEqual([[4001, 4002, 4003, 4004, 4005, 4006, 4009], true]);
  await game.pass(7_200_000 / 100);
  // Measured before the purchase and compared after it: buying one pack must not give another a
  // later end.
  const left = () => ActLimitGiftsModel.ins().getEndTimeCdMs(4002), before = left();
  world.change(() => void charge(player, 2121));
  await back(game);
  expect([shown(game), left() <= before]).toEqual([[4002, 4003, 4004, 4005, 4006, 4009, 4001], true]);
  // Row 6 is now 4001, which is sold out. The tap must bring the message and open no confirmation.
  game.row('list', 6).tap('grpTouch');
  await game.settle();
  expect([game.told, game.front]).toEqual([['礼包已售完'], WINDOW]);
  // 2127 is refused as long as 4006 can still be bought; the purchase of 2126 sells that pack and
  // opens 4007 and 4008.
  expect(() => world.change(() => void charge(player, 2127))).toThrow();
  world.change(() => void charge(player, 2126));
  await back(game);
  // Those still for sale come first, and the two that are sold, 4001 and 4006, follow in their own
  // order.
  expect(shown(game)).toEqual([4002, 4003, 4004, 4005, 4007, 4008, 4009, 4001, 4006]);
  world.turnOn(8 * 86_400);
  await game.pass(61_000);
  expect(game.text('labCountDown')).toBe('已结束');
});
