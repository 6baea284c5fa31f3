/*
 * Plays the star domain window against a sandbox world. `withSky` sets up a player, opens the
 * window and returns helpers that tap, count the requests sent and read the sand left. The tests
 * then follow prices, the change of day, late or refused answers, automatic drawing and a lost
 * line. Requests are counted by their number, 2159, so a draw too many shows even if the window
 * hides it.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { until } from '../../../../tests/kit/start';
import { tapAll } from '../../../../tests/kit/tapAll';
import { touches } from '../../../engine';
import { MainSocket } from '../../../framework/net/MainSocket';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { UniverseCtrl } from '../UniverseCtrl';

const SAND = 201101;

/** A player who has drawn so often today, and has so much sand. */
async function withSky({ times = 0, sand = 100, pool = 1001 } = {}) {
  const game = await play({
    role: { numbers: { Grade: 60 } }, campaign: { won: 49, last: 0, taken: [] }, starDomain: { day: 0, times: 0, pool, found: [] },
    bag: { items: [{ Id: 1, ItemNo: SAND, Amount: sand }], lastId: 9 },
  });
  const state = game.world.state as any;
  // Texts sent this way steer the sandbox server: they move the day, delay answers or have a
  // request refused.
  const say = async (text: string) => {
    MainSocket.ins.sendMsg(3101, { text }, () => {});
    await game.settle();
  };
  await game.open('StarDomainView');
  // The window reads the count from the server's answer when it opens, so a changed state needs a
  // fresh opening.
  if (times) {
    state.starDomain.times = times;
    Vclose('StarDomainView');
    await game.open('StarDomainView');
  }
  return {
    game, say, state,
    draws: () => game.sent(2159).length,
    held: () => state.bag.items.find(({ ItemNo }: any) => ItemNo === SAND)?.Amount ?? 0,
    // The 700 ms let a single draw run to its end; a shorter wait would have the next tap ignored.
    tap: async (name: string, ms = 700) => {
      game.tap(name);
      await game.pass(ms);
    },
    // Row 0 is the highest rarity to stop at, row 4 the lowest.
    stopAt: async (row: number) => {
      game.tap('selRare');
      await game.settle();
      game.row('chooseList', row).tap();
      await game.settle();
    },
  };
}

test('the first draws are free; then they cost sand, and the last one of the day has nothing behind it', async () => {
  const { game, tap, held, state } = await withSky();
  expect([game.text('labCost'), game.shows('imgCost'), game.redDot('exploreBtn')]).toEqual(['免费', false, true]);
  for (let i = 0; i < 4; i++) await tap('exploreBtn');
  // Four draws took one sand: three were free and the fourth cost 1, as the fifth will.
  expect([held(), game.text('labTimes'), game.text('labCost'), game.redDot('exploreBtn')]).toEqual([99, '今日剩余次数:16/20次', '1', false]);
  expect(game.part('listShow').rows.items).toEqual(state.starDomain.found);
  state.starDomain.times = 19;
  Vclose('StarDomainView');
  await game.open('StarDomainView');
  await tap('exploreBtn');
  await tap('exploreBtn');
  // The twentieth draw cost 5, from 99 down to 94. The second tap finds no draw left and brings
  // only the message.
  expect([held(), game.text('labCost'), game.shows('imgCost'), game.told]).toEqual([94, '', false, ['今日探索次数不足']]);
});

test('the mark stays at the domain that the player is in, whichever he taps', async () => {
  // Uses real touches at the middle of the top row, since calling the row directly would pass by
  // `childrenTouchable`.
  const { game } = await withSky(), list = game.part('listPool'), best = list.rowAt(0), { x, y } = best.toStage(best.width / 2, best.height / 2);
  const before = list.selectedIndex;
  touches.down(0, x, y);
  touches.up(0, x, y);
  // Domain 1001 is the last of five rows, hence index 4 before and after.
  expect([before, list.selectedIndex]).toEqual([4, 4]);
});

test('with a new day its draws are there at once', async () => {
  const { game, tap, say, draws } = await withSky({ times: 20 });
  expect(game.text('labTimes')).toBe('今日剩余次数:0/20次');
  await say('day +1');
  await game.pass(61000);
  expect([game.text('labTimes'), game.text('labCost')]).toEqual(['今日剩余次数:20/20次', '免费']);
  await tap('exploreBtn');
  expect([draws(), game.told]).toEqual([1, []]);
});

test('answers that come late never let it draw one too many', async () => {
  const { game, tap, say, stopAt, draws } = await withSky();
  // With the lowest rarity chosen, the first find already ends the run.
  await stopAt(4);
  await say('late 3000 2159');
  game.tap('KeyBtn');
  // A tap during the automatic run gives a message and sends nothing.
  game.tap('exploreBtn');
  await game.pass(7000);
  expect([draws(), game.text('KeyBtn'), game.told]).toEqual([1, '一键探索', ['正在自动探索']]);
  // The best find is far away: it goes on, and waits for each answer.
  await stopAt(0);
  await say('late 3000 2159');
  await tap('KeyBtn', 3000);
  // The timer has fired meanwhile, but the answer takes 3 seconds and each tick before it is
  // passed over.
  expect(draws()).toBe(2);
  await game.pass(1000);
  expect(draws()).toBe(3);
  await tap('KeyBtn', 3000);
  // The second tap on the button ended the run, so the count stays.
  expect(draws()).toBe(3);
});

test('what else is refused meanwhile neither ends it nor lets a second draw go before the first has its answer', async () => {
  const { game, tap, say, draws } = await withSky();
  await say('late 3000 2159');
  await say('refuse 2123');
  game.tap('KeyBtn');
  // This request is refused while the draw still waits for its own answer.
  UniverseCtrl.ins().godsoulWearReq(1, 1, 1011);
  await game.pass(1500);
  // One message for the refusal, still one draw, and the label of a running automatic draw.
  expect([game.told.length, draws(), game.text('KeyBtn')]).toEqual([1, 1, '自动探索']);
  await tap('KeyBtn');
});

test('who has no soul disks yet hears when the star domain opens', async () => {
  const game = await play();
  // Opened directly, because the window is not expected to come up; the view in front stays
  // `AirShipView`.
  Vopen('StarDomainView');
  await game.settle();
  expect([game.told.length, game.front]).toEqual([1, 'AirShipView']);
});

test('it ends by itself: without draws, without sand, by a refusal, and with its window', async () => {
  const { game, tap, say, state, draws } = await withSky({ times: 18, sand: 5 });
  await tap('KeyBtn', 5000);
  // Five sand pay for draw 19, but what is left does not cover draw 20, so the window with the
  // sources of sand opens.
  expect([draws(), game.front, game.text('KeyBtn')]).toEqual([1, 'ItemGetWayView', '一键探索']);
  Vclose('ItemGetWayView');
  state.starDomain.times = 0;
  Vclose('StarDomainView');
  await game.open('StarDomainView');
  await say('refuse 2159');
  await tap('KeyBtn', 3000);
  // The refused request counts as sent, and no further one follows it.
  expect([draws(), game.text('KeyBtn')]).toEqual([2, '一键探索']);
  await tap('KeyBtn', 1100);
  Vclose('StarDomainView');
  const before = draws();
  await game.pass(3000);
  // Two draws fit into the 1100 ms, at the start and after one second; closing removes the timer,
  // so 3 more seconds add none.
  expect([before, draws()]).toEqual([4, 4]);
});

test('a draw during which the line is lost is the server\'s to count', async () => {
  const { game, tap, state, draws } = await withSky();
  game.tap('exploreBtn');
  await until(() => draws());
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  await game.open('StarDomainView');
  // The server may or may not have counted the interrupted draw; the window only has to agree with
  // it.
  const { times } = state.starDomain;
  expect(game.text('labTimes')).toBe(`今日剩余次数:${20 - times}/20次`);
  await tap('exploreBtn');
  // A draw still marked as unanswered would block this tap.
  expect(state.starDomain.times).toBe(times + 1);
});

test('from every button the player comes back', async () => {
  const { game } = await withSky();
  Vclose('StarDomainView');
  expect(await tapAll(game, 'StarDomainView')).toContain('rewardBtn');
});
