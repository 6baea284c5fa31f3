/*
 * Plays the packs page from tap to delivery against a simulated server, whose state the tests read
 * and change directly. The helpers follow the player's path: tap a row, agree in the confirming
 * window, let the payment be reported, leave what opens over the page. Further tests call the
 * server's rules and the payment addresses without any page, to see that nothing is given twice or
 * for nothing.
 */
import { beforeEach, expect, test } from 'vitest';
import { give } from '../../../sandbox/bag/bag';
import { leave } from '../../../tests/kit/tapAll';
import { type Game, play } from '../../../tests/kit/play';
import { host, http } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { DAY } from '../../framework/util/seconds';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { GiftBagModel } from './GiftBagModel';

const PACKS = 3;
const WEEK = 1;

let game: Game;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 20, RealYuanBao: 0 } } });
  // In a shell the web service makes the orders.
  host.page['nativeShell'] = { call: () => {} };
  Object.assign(AppVars, { fcmMode: 0, loginAPI: 'http://web/' });
  // Vitest runs the returned function after each test, so the shell does not leak into the next
  // one.
  return () => delete host.page['nativeShell'];
});

const orders = () => game.world.state.orders;
const diamonds = () => game.world.state.role.numbers['RealYuanBao'];
const pack = (index: number) => game.row('list', index);
/**
 * Reports an order as paid, as the payment side would; until then the order only exists.
 */
const paid = (id: string) => http.text(`http://web/payment/paid?account=tester&cpOrderId=${id}`);

async function tap(name: string, index?: number) {
  if (index === undefined) game.tap(name);
  else pack(index).tap(name);
  await game.settle();
}

/**
 * The second button of the confirming window is the one that agrees.
 */
async function agree() {
  Vmgr.getView('ConfirmBuyWin')!.btns[1]!.raise('tap');
  await game.settle();
}

/** The host takes the money for the last order; the player looks at what he got. */
async function payLatest() {
  await paid(orders().at(-1)!.id);
  await game.settle();
  // What was won may open several windows, so they are left one by one until the page is in front
  // again.
  while (game.front !== 'WelfareView') await leave(game);
}

test('a free pack is had at once; a paid one asks, is paid for, and is sold out until the next day', async () => {
  await game.open('WelfareView', 2, PACKS);
  expect([pack(0).redDot('btnBuy'), RedPointModel.ins().getServerRP(20701)]).toEqual([true, true]);
  await tap('btnBuy', 0);
  await leave(game);
  expect([diamonds(), pack(0).shows('imgSold'), RedPointModel.ins().getServerRP(20701)]).toEqual([10, true, false]);
  await tap('btnBuy', 1);
  // Tapping a paid pack opens the question first; no order may exist before the player agrees.
  expect([game.front, orders().length]).toEqual(['ConfirmBuyWin', 0]);
  await agree();
  await payLatest();
  // The free pack gave 10 diamonds and the paid one 30 more. With one paid pack sold out, buying
  // all at once is no longer possible.
  expect([diamonds(), pack(1).shows('btnBuy'), pack(1).shows('imgSold'), game.part('btnAll').enabled]).toEqual([40, false, true, false]);
  game.world.world.turnOn(DAY);
  // Time has to run on after the jump before the page is expected to show the new day.
  await game.pass(61_000);
  expect([pack(1).shows('btnBuy'), game.part('btnAll').enabled]).toEqual([true, true]);
});

test('all packs of the day at once, on three days: then there is a reward, once', async () => {
  await game.open('WelfareView', 2, PACKS);
  for (let day = 1; day <= 3; day++) {
    await tap('btnAll');
    await payLatest();
    expect([1, 2, 3].map((i) => pack(i).shows('imgSold'))).toEqual([true, true, true]);
    expect(game.text('labDay')).toBe(`日礼包全买3天(${day}/3)`);
    game.world.world.turnOn(DAY);
    await game.pass(61_000);
  }
  const cards = () => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === 10003)?.Amount ?? 0, before = cards();
  await tap('grpReward');
  game.tap('btnTake');
  // The second tap comes before the first answer is handled, yet the cards may grow by one reward
  // only.
  game.tap('btnTake');
  await game.settle();
  await leave(game);
  // Taking the reward sets the days back to 0, so the button offers the way to the purchase again.
  expect([cards() - before, GiftBagModel.ins().giftViewInfo?.day, game.text('btnTake')]).toEqual([1, 0, '前去购买']);
  await tap('btnToday');
  await leave(game);
  expect(game.part('btnToday').enabled).toBe(false);
});

test('what was bought elsewhere, or needs a higher VIP level, is refused with words before an order is made', async () => {
  await game.open('WelfareView', 2, PACKS);
  game.row('tabs', WEEK).tap();
  await game.settle();
  // Written straight into the server's state, so the page still shows the pack as open. The
  // refusal must come from the answer to the check before paying.
  game.world.state.packs.bought[202] = { times: 2, until: 0 };
  await tap('btnBuy', 1);
  await agree();
  await tap('btnBuy', 3);
  await agree();
  expect([game.told, orders()]).toEqual([['可购买次数已用完', '贵族等级不足'], []]);
});

test('with enough coupons they come first, and money still works', async () => {
  game.world.world.change(() => give(game.world.player, 10061, 5));
  await game.open('WelfareView', 2, PACKS);
  await tap('btnBuy', 1);
  await agree();
  expect(game.front).toBe('GiftBagShowTipsView');
  await tap('btnMoney');
  await payLatest();
  expect([orders().map(({ chargeId }) => chargeId), pack(1).shows('imgSold')]).toEqual([[1002], true]);
  game.world.world.turnOn(DAY);
  await game.pass(61_000);
  await tap('btnBuy', 1);
  await agree();
  await tap('btnCoupon');
  await leave(game);
  // The coupon purchase adds no second order. Diamonds are 30 from money and 30 from coupons, and
  // 5 - 2 = 3 coupons were spent.
  expect([orders().length, diamonds(), game.world.state.bag.items.find(({ ItemNo }) => ItemNo === 10061)?.Amount]).toEqual([1, 60, 2]);
});

test.each([
  ['a free good a second time', 631, { ChongZhiId: 1001, extraData: '' }, 202],
  ['a paid one for nothing', 631, { ChongZhiId: 1004, extraData: 'giftpackage:401' }, 203],
  ['a paid one by its number', 376, { id: 404 }, 203],
  ['a reward that is not due', 1122, {}, 8052],
  ['a step of the first payment that is not paid', 4311, { id: 1, pay_id: 1 }, 8054],
  ['the hero of an event that does not run', 4316, {}, 8054],
] as const)('whoever lies does not get %s', async (_, id, body, code) => {
  const { player } = game.world;
  const answer = () => player.world.rules.inside[id]!(player, body);
  // The free good has to be taken once properly first, since it is the second time that must fail.
  if (code === 202) answer();
  expect(answer).toThrow(expect.objectContaining({ code }));
});

test('ten orders whose answers are lost are delivered once each, also after the server begins anew', async () => {
  const order = (id: number) => http.text(`http://web/payment/createorder?account=tester&payIndex=3&extra=chongZhiId:${id}`);
  for (let i = 0; i < 10; i++) await order(3);
  const ids = orders().map(({ id }) => id);
  for (const id of ids.slice(0, 5)) await paid(id);
  game.world.restart();
  // The first five are reported both before and after the restart, the others once. Ten deliveries
  // of 680 show that a repeated report adds nothing and that open orders outlive the restart.
  for (const id of ids) await paid(id);
  expect(diamonds()).toBe(10 * 680);
});

test('an hour on the page, over the daily change, costs the server a handful of questions', async () => {
  await game.open('WelfareView', 2, PACKS);
  game.world.world.turnOn(16.5 * 3600);
  await game.pass(1000);
  // Forgets what opening the page has sent, so that the count below covers the hour alone.
  game.world.sent.length = 0;
  await game.pass(3_600_000);
  expect(game.sent(377).length).toBeLessThan(5);
});

test('numbers add up without dust', () => {
  const model = GiftBagModel.ins();
  // Plain addition gives 0.30000000000000004. `AddNum` takes one decimal as its unit, 10, and
  // reckons (1 + 2) / 10.
  expect([model.AddNum(0.1, 0.2), model.AddNum(6, 30)]).toEqual([0.3, 36]);
});
