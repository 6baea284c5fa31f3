/*
 * Plays the orders' window through a simulated game, from the taps to the state that the world
 * keeps. Each test starts its own player with `playWith`, changes the world or taps, lets the game
 * settle, and then compares the screen with that state. Times are given as a start before now, so
 * a start of -24 days means a round that is 24 days old. The points used here fit levels of 120
 * points each: 130 reach the first, 250 the second, 500 the fourth.
 */
import { expect, test } from 'vitest';
import { payOut } from '../../../sandbox/bag/rewards';
import { charge } from '../../../sandbox/shop/orders';
import { newWay } from '../../../sandbox/welfare/OrderTrack';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { List } from '../../engine';
import { MainSocket } from '../../framework/net/MainSocket';
import { DAY } from '../../framework/util/seconds';
import { Vclose } from '../../framework/view/ViewMgr';
import type { OrderTab } from './RewardOrderTab';

const CONTRACT = 1;
/**
 * The goods whose payment opens the high side of the contract.
 */
const HIGH_SIDE = 2001;

/** A player before whom all orders are open; `own` is how far he is in the contract. */
const playWith = (own: Parameters<typeof newWay>[0], options?: Parameters<typeof play>[1]) =>
  play({
    role: { numbers: { Grade: 80, RealYuanBao: 10_000 } },
    rewardOrders: { 1: newWay({ start: -DAY, ...own }), 2: newWay({ start: -DAY }) },
  }, options);

/**
 * Gives the order ids, which begin at 1, while `shownTab` gives an index that begins at 0.
 */
const tabs = (game: Game) => game.part<List<OrderTab>>('tabList').rows.items.map(({ id }) => id);
const shownTab = (game: Game) => game.part<List<OrderTab>>('tabList').selectedIndex;
const contract = (game: Game) => game.world.state.rewardOrders[CONTRACT]!;
/**
 * The payment is made in the world and not by a tap, so the client learns of it only from what the
 * server sends.
 */
const buy = async (game: Game) => {
  game.world.world.change(() => void charge(game.world.player, HIGH_SIDE));
  await game.settle();
};

test('it opens where something waits, or on the order that was asked for', async () => {
  const game = await playWith({});
  // 130 points reach the first level of order 2, so a reward waits there and index 1 is the
  // expected tab.
  game.world.world.change(() => void (game.world.state.rewardOrders[2]!.points = 130));
  await game.pass(61_000);
  game.world.world.change(() => void (game.world.state.starOrders.earned = 1000));
  await game.open('RewardOrderView');
  expect([tabs(game), shownTab(game), game.text('banner')]).toEqual([[1, 2, 3, 4, 5], 1, expect.stringContaining('专武战令')]);
  Vclose('RewardOrderView');
  // An order that is asked for goes before any red point: order 4 opens although something still
  // waits in order 2.
  await game.open('RewardOrderView', 4);
  expect(game.text('banner')).toContain('炼妖战令');
});

test('one reward is taken by itself, several at one press; quick taps pay once', async () => {
  const game = await playWith({ points: 130 });
  await game.open('RewardOrderView', 1);
  // Both taps come before the game settles, so the second one meets a claim that is still without
  // an answer. Level 1 must be in the list once, and the player must see no error.
  game.row('list', 0).tap('btnTake');
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect([contract(game).low, game.told]).toEqual([[1], []]);
  Vclose('RewardView');
  // 500 points reach four levels, of which the first is taken. Three are left, and more than one
  // ready row turns the button into the one that takes all.
  game.world.world.change(() => void (contract(game).points = 500));
  Vclose('RewardOrderView');
  await game.open('RewardOrderView', 1);
  expect(game.row('list', 1).text('btnTake')).toBe('一键领取');
  game.row('list', 1).tap('btnTake');
  await game.settle();
  expect(contract(game).low).toEqual([1, 2, 3, 4]);
  Vclose('RewardView');
  await game.settle();
  // What is left belongs to the high side.
  game.row('list', 3).tap('btnMore');
  await game.settle();
  expect(game.front).toBe('RewardBuyHightPanel');
});

test.each([['its animation', true], ['no animation', false]])('bought, the high side breaks its lock in front, with %s', async (_, skeletons) => {
  // The low rewards of both reached levels are taken already, so whatever can be claimed after the
  // payment belongs to the high side.
  const game = await playWith({ points: 250, low: [1, 2] }, { skeletons });
  await game.open('RewardOrderView', 1);
  game.tap('btnBuy');
  await game.settle();
  expect([game.front, game.part<List>('listNow').rows.length > 0]).toEqual(['RewardBuyHightPanel', true]);
  await buy(game);
  // What comes at once, and the new rank of the payer, stand in front of the orders.
  for (let i = 0; i < 2; i++) {
    expect([game.front, game.shows('imgMask')]).toEqual([['VipUpgradePanel', 'RewardView'][i], true]);
    await leave(game);
  }
  // Gives the lock time to break. Afterwards neither its mask nor the button that sells the high
  // side may be left, with or without skeletons.
  await game.pass(2000);
  expect([game.shows('imgMask'), game.shows('btnBuy')]).toEqual([false, false]);
  // Two high rewards are ready, so this one tap takes both, and `high` becomes [1, 2] while `low`
  // stays as it was.
  game.row('list', 0).tap('btnTake');
  await game.settle();
  expect(contract(game)).toMatchObject({ isHigh: true, low: [1, 2], high: [1, 2] });
  // The high side can be paid for once in a round; a second charge has to throw.
  expect(() => charge(game.world.player, HIGH_SIDE)).toThrow();
});

test('levels are sold in the last days, for what their window says', async () => {
  // Ten days into the round levels are not sold yet. The 14 days added below make it 24, which is
  // inside the selling time.
  const game = await playWith({ start: -10 * DAY, points: 60 });
  await game.open('RewardOrderView', 1);
  expect(game.shows('btnBuyLv')).toBe(false);
  Vclose('RewardOrderView');
  game.world.world.turnOn(14 * DAY);
  await game.pass(61_000);
  await game.open('RewardOrderView', 1);
  expect([game.shows('btnBuyLv'), game.redDot('btnBuyLv')]).toEqual([true, true]);
  game.tap('btnBuyLv');
  await game.settle();
  // Half of the first level is there.
  expect([game.text('labPrice'), game.text('labExp')]).toEqual(['75', '购买契约积分：60']);
  game.tap('btnBuy');
  await game.settle();
  // 60 points were missing for 75, so 10000 becomes 9925 and 60 points become 120, exactly the
  // first goal. The red dot went when the button was tapped.
  expect([game.world.state.role.numbers['RealYuanBao'], contract(game).points, game.redDot('btnBuyLv')]).toEqual([9925, 120, false]);
  expect(game.row('list', 0).part('btnTake').enabled).toBe(true);
});

test('points that come while the player chooses levels change the price on his screen', async () => {
  // The round is already 24 days old, so levels are on sale without moving the clock.
  const game = await playWith({ start: -24 * DAY, points: 60 });
  await game.open('RewardOrderView', 1);
  await game.open('RewardBuyExpView', 1, CONTRACT);
  const price = game.text('labPrice');
  game.world.world.change(() => payOut(game.world.player, [{ tagtype: 'contractpoint', count: 30 }]));
  await game.settle();
  // With 30 more points only 30 of the 120 are missing. That is half of what was missing before,
  // so the price falls from 75 to 37.5, shown as 38.
  expect([price, game.text('labPrice'), game.text('labExp')]).toEqual(['75', '38', '购买契约积分：30']);
});

test('a round ends on the open page: the next one comes by itself, and what waited by mail', async () => {
  // The round has 30 seconds left, and its one reached level is not taken, so there is something
  // to send by mail.
  const game = await playWith({ start: -28 * DAY + 30, points: 130 });
  await game.open('RewardOrderView', 1);
  // Empties the record of messages, so that the counts below cover only the change of round.
  game.world.sent.length = 0;
  await game.pass(60_000);
  expect([game.text('labScore'), contract(game).rounds, game.world.state.mail.letters[0]?.title]).toEqual(['契约积分 : 0', 2, '战令奖励补发']);
  // The end of the timer and the news of the round may each ask once. The limits catch a page that
  // goes on asking in a loop.
  expect([game.sent(396).length, game.world.sent.length < 12]).toEqual([expect.toSatisfy((count: number) => count <= 2), true]);
});

test('one order that is refused leaves the others', async () => {
  const game = await playWith({});
  // The trouble strikes one of the requests that the window sends on opening. Only order 3 may
  // drop out, and the player is told nothing of it.
  game.world.player.visit!.troubles.set(1302, 'no');
  await game.open('RewardOrderView');
  expect([tabs(game), game.told]).toEqual([[1, 2, 4, 5], []]);
});

test('the line drops before the answer to a claim: the reward comes once, and the page says so', async () => {
  const game = await playWith({ points: 650 }), { numbers } = game.world.state.role, before = numbers['RealYuanBao']!;
  // The first pass claims and loses the line; the second opens the page again and taps the same
  // row, whose low reward must now count as taken.
  for (const drop of [true, false]) {
    await game.open('RewardOrderView', 1);
    const { visit } = game.world.player;
    if (drop) visit!.troubles.set(2034, 2000);
    game.row('list', 4).tap(drop ? 'btnTake' : 'btnMore');
    // The line may only be cut once the claim has been sent, or the test would prove nothing. The
    // wait ends after at most 100 frames.
    for (let i = 0; drop && i < 100 && !game.sent(2034).length; i++) await passFrame(16);
    if (drop) visit!.leave();
    await game.pass(6000);
  }
  // All five levels are taken and the gain is 10, not 20, so the claim was paid once. The tap of
  // the second pass led to the window for the high side.
  expect([contract(game).low, numbers['RealYuanBao']! - before, game.front]).toEqual([[1, 2, 3, 4, 5], 10, 'RewardBuyHightPanel']);
});

test('a client that lies gets nothing', async () => {
  const game = await playWith({ points: 130 }), refused: number[] = [];
  const before = JSON.stringify(game.world.state.rewardOrders);
  // With 130 points level 2 is not reached, level 0 and type 9 do not exist, levels are not on
  // sale on the second day, and order 2 has nothing to take.
  for (const [id, body] of [
    [394, { type: 1, id: 2 }], [394, { type: 1, id: 0 }], [394, { type: 9, id: 1 }],
    [1737, { type: 1, count: 1 }], [1737, { type: 1, count: -1 }], [2034, { type: 2 }],
  ] as const) MainSocket.ins.sendMsg(id, body as any, () => refused.push(0), (code: number) => void refused.push(code));
  await game.settle();
  // The codes stand in the order of the requests. A request that went through would show as 0, and
  // any change to the orders would show in the text compared with `before`.
  expect([refused, JSON.stringify(game.world.state.rewardOrders)]).toEqual([[4502, 4502, 4501, 4503, 4503, 4502], before]);
});

test('whatever a player taps here leads back', async () => {
  const game = await playWith({ points: 250 });
  expect(await tapAll(game, 'RewardOrderView', 1)).toEqual(expect.arrayContaining(['btnTake', 'btnBuy']));
});
