/*
 * Plays the order page against the sandbox server: taking rewards, buying the high side and
 * levels, the change to the next order, and requests that must be refused. Each test starts in a
 * new game with the holy order running and 230 points, which make level 2, and with the page open.
 * Changes to the server's world go through one helper that lets the game settle, so the page has
 * caught up before anything is compared.
 */
import { beforeEach, expect, test } from 'vitest';
import { charge } from '../../../sandbox/shop/orders';
import { orderMonths } from '../../../sandbox/welfare/starOrder';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import type { List } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { RedPointModel } from '../../role/RedPointModel';
import type { StarSoulOrderItemView } from './StarSoulOrderItemView';
import { StarSoulOrderModel } from './StarSoulOrderModel';

const HOLY = 1;
const RED = 23301;

let game: Game;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 30, RealYuanBao: 1000 } } });
  await change(() => {
    orderMonths.jump(game.world.world, 'holy');
    game.world.state.starOrder.points = 0;
  });
  await game.pass(61_000);
  await change(() => void (game.world.state.starOrder.points = 230));
  await game.open('WelfareView', 2, 12);
});

/**
 * Declared below the hook that uses it, which works because the hook runs only after the whole
 * module has been read.
 */
const change = async (what: () => void) => {
  game.world.world.change(what);
  await game.settle();
};
const own = () => game.world.state.starOrder;

test('levels bring their rewards once; the high side comes with the money, five levels with it', async () => {
  const list = game.part<List>('list'), level = (no: number) => (list.rowAt(no - 1) as StarSoulOrderItemView).ui;
  const ready = () => [1, 2, 3].map((no) => level(no).btnTake.enabled);
  expect([game.text('labLv'), ready()]).toEqual(['2级', [true, true, false]]);
  // Three taps go out before any answer is awaited; level 1 must still be listed once.
  for (let i = 0; i < 3; i++) level(1).btnTake.raise('tap');
  await game.settle();
  expect([own().low, ready()]).toEqual([[1], [false, true, false]]);
  await change(() => void charge(game.world.player, 1301));
  // Level 2 and the five that come with the purchase make 7. Level 1 can be taken from again,
  // since its high side has just opened.
  expect([StarSoulOrderModel.ins().getLv(HOLY), ready(), game.shows('btnBuy')]).toEqual([7, [true, true, true], false]);
  expect(() => charge(game.world.player, 1301)).toThrow();
  expect(() => charge(game.world.player, 1302)).toThrow();
  game.part('btnAll').raise('tap');
  await game.settle();
  // Level 1 was taken on its own before the rest, so the low list is sorted to compare what it
  // holds and not its order.
  expect([own().low.toSorted((a, b) => a - b), own().high, RedPointModel.ins().getServerRP(RED)]).toEqual([
    [1, 2, 3, 4, 5, 6, 7], [1, 2, 3, 4, 5, 6, 7], false,
  ]);
});

test('levels cost what their window says', async () => {
  game.tap('btnBuyLv');
  await game.settle();
  expect(game.text('labPrice')).toBe('105');
  game.tap('btnBuy');
  await game.settle();
  // 1000 less the price of 105 leaves 895, and one level is added to the 2 at the start.
  expect([game.text('labLv'), game.world.state.role.numbers['RealYuanBao']]).toEqual(['3级', 895]);
});

test('what an order leaves untaken comes by mail; the next one begins at nothing', async () => {
  await change(() => void orderMonths.jump(game.world.world, 'demon'));
  await game.pass(61_000);
  expect([game.world.state.mail.letters[0]?.title, game.text('banner'), game.text('labLv')]).toEqual([
    '战令奖励补发', expect.stringContaining('炼妖战令'), '0级',
  ]);
});

test('a client that lies gets nothing', async () => {
  const refused: number[] = [], before = JSON.stringify(own());
  // Level 3 is not reached yet, level 0 does not exist, and type 2 is not the order that runs; the
  // last two ask for counts that must be refused. A request that succeeded would put 0 in the
  // list, and the state is compared as text to show that nothing moved.
  for (const [id, body] of [
    [1301, { act_type: HOLY, soul_grade: 3 }], [1301, { act_type: HOLY, soul_grade: 0 }], [1301, { act_type: 2, soul_grade: 1 }],
    [1303, { act_type: HOLY, count: -1 }], [1303, { act_type: HOLY, count: 19 }],
  ] as const) MainSocket.ins.sendMsg(id, body as any, () => refused.push(0), (code: number) => void refused.push(code));
  await game.settle();
  expect([refused, JSON.stringify(own())]).toEqual([[8102, 8102, 8101, 8103, 8103], before]);
});

test('every button of the page leads somewhere and back', async () => {
  expect(await tapAll(game, 'WelfareView', 2, 12)).toEqual(expect.arrayContaining(['btnBuyLv', 'btnBuy', 'btnAll']));
}, 60_000);
