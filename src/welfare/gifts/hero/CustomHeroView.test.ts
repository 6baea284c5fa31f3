/*
 * Plays the gifts for a chosen hero against the sandbox server, from the lock to the end of the
 * offer. Requests go partly through the page and partly straight through the controller, so that
 * refusals by the server itself are seen too. Orders are charged on the sandbox player, where a
 * forbidden one throws.
 */
import { expect, test } from 'vitest';
import { charge } from '../../../../sandbox/shop/orders';
import { endOffers } from '../../../../sandbox/welfare/offers';
import { play } from '../../../../tests/kit/play';
import { Vmgr } from '../../../framework/view/ViewMgr';
import { RedPointModel } from '../../../role/RedPointModel';
import { CustomHeroCtrl } from './CustomHeroCtrl';

const HERO = 1012;
const [FIRST, SECOND] = [1441, 1442];
const RED = 21501;

/**
 * Starts a player who owns a single hero of the given star rank and no diamonds, and opens the
 * page of the gifts.
 */
const begin = async (Rare: number) => {
  const game = await play({
    offers: {}, role: { numbers: { Grade: 40, RealYuanBao: 0, HeroGridCnt: 100 } }, welfare: {},
    heroes: { list: [{ Id: 1, HeroNo: HERO, Grade: 1, Rare, LockType: 2, ShowItemRed: 1 }], lastId: 1 },
  } as never);
  await game.open('WelfareView', 2, 18);
  return game;
};

test('a locked hero opens tiers by his star rank: the free part once, the pack as often as it says', async () => {
  const game = await begin(4), { world, player, state } = game.world, ctrl = CustomHeroCtrl.ins();
  const tier = (i: number) => game.row('list', i).visual as any;
  const have = (no: number) => state.bag.items.find(({ ItemNo }) => ItemNo === no)?.Amount ?? 0;
  // With no hero chosen the button is hidden and the pack shows three empty places.
  expect([tier(0).ui.btnBuy.visible, tier(0).ui.listBuy.rows.length]).toEqual([false, 3]);
  expect(() => charge(player, FIRST)).toThrow();
  game.row('listHero', 2).tap();
  await game.settle();
  game.tap('btnLock');
  await game.settle();
  Vmgr.close('ConfirmWin');
  ctrl.sendLock(1, HERO);
  await game.settle();
  ctrl.sendLock(1, 1002);
  await game.settle();
  expect([game.told, state.offers!['hero 1']!.hero, RedPointModel.ins().getServerRP(RED)]).toEqual([['英雄已锁定，不能更换'], HERO, true]);
  game.told.length = 0;
  // The first claim is paid, the second finds it already taken, and the third fails because a hero
  // of rank 4 doesn't reach 6. That makes two messages and a single item.
  for (const rare of [4, 4, 6]) {
    ctrl.sendTakeFree(1, rare);
    await game.settle();
  }
  expect([game.told, have(10041), RedPointModel.ins().getServerRP(RED)]).toEqual([['奖励已领取', '尚未达成领取条件'], 1, false]);
  expect(() => charge(player, SECOND)).toThrow();
  world.change(() => void charge(player, FIRST));
  expect(() => charge(player, FIRST)).toThrow();
  await game.settle();
  // Closes whatever the purchase opened on top, until the page is in front again.
  while (game.front !== 'WelfareView') Vmgr.close(Vmgr.getTop()!.name as never);
  expect([have(21012), tier(0).ui.imgSellOut.visible, tier(0).ui.btnBuy.visible]).toEqual([4, true, false]);
});

test('when it is over its page goes, and a free part that waited comes by letter', async () => {
  const game = await begin(4), { world, player, state } = game.world;
  CustomHeroCtrl.ins().sendLock(1, HERO);
  await game.settle();
  // The free part of rank 4 was never claimed, so it is still owed when the offer ends.
  world.change(() => endOffers(player));
  await game.pass(12_000);
  expect([game.shows('btnLock'), state.mail.letters.map(({ title }) => title)]).toEqual([false, expect.arrayContaining(['自选英雄奖励补发'])]);
});
