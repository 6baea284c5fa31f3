/*
 * Plays the machines of events 130 and 206 by their buttons, as a player would. Each test opens an
 * event with a chosen bag and state of its own, taps, lets time pass, and then compares requests
 * sent, items held and views open. `tap` waits until the game has settled; tests that need several
 * taps in flight, or want to leave during a draw, go to the page directly.
 */
import { expect, test, vi } from 'vitest';
import { eventPage, openFestival, ownOf } from '../../../tests/kit/festival';
import type { Game } from '../../../tests/kit/play';
import { random } from '../../engine';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';

/**
 * Event 130 is paid with COIN and event 206 with STAR, one for each draw.
 */
const [COIN, STAR] = [193055, 193056];
/**
 * How long the tests wait after a draw before they look for its result.
 */
const SHOW = 3000;

/** In the event of festivals, with so many of a thing. */
const begin = (kind: number, item: number, count: number, own: object = {}) =>
  openFestival(kind, own, 1, { bag: { items: count ? [{ Id: 1, ItemNo: item, Amount: count }] : [], lastId: 1 } });

async function tap(game: Game, button: string) {
  eventPage().tap(button);
  await game.settle();
}

/**
 * All are closed first, and the game settles once at the end.
 */
async function closeAll(game: Game, ...names: ('CapsuleRewardView' | 'BlessStarRewardView' | 'RewardView' | 'ItemGetWayView' | 'HeroCardView')[]) {
  for (const name of names) Vclose(name);
  await game.settle();
}

test('nine coins are too few for ten capsules; one brings its reward, and quick taps pay once', async () => {
  const game = await begin(130, COIN, 9);
  await tap(game, 'btnTen');
  expect([game.front, game.sent(1423).length]).toEqual(['ItemGetWayView', 0]);
  await closeAll(game, 'ItemGetWayView');
  // Nothing is awaited between these taps, so the later ones come while the first draw is still
  // going on. One request and 9 - 1 = 8 coins prove that they were ignored.
  for (let i = 0; i < 10; i++) eventPage().part('btnOne').raise('tap');
  await game.pass(SHOW);
  expect([game.sent(1423).length, game.held(COIN), !!Vmgr.getView('CapsuleRewardView')]).toEqual([1, 8, true]);
});

test('who leaves the machine during its show sees his rewards when he comes back', async () => {
  const game = await begin(130, COIN, 3);
  // Holds back the answer to 1423, so that he can be on another page before the result is shown.
  await game.order('late 600 1423');
  eventPage().tap('btnOne');
  await game.open('ThemeActivityView', 102, 1);
  // The draw is already counted, but its view must not open over the page of another event.
  expect([ownOf(game, 1301).drawn, Vmgr.getView('CapsuleRewardView')]).toEqual([1, undefined]);
  await game.open('ThemeActivityView', 130, 1);
  expect(!!Vmgr.getView('CapsuleRewardView')).toBe(true);
});

test('full luck brings a big prize, which the player finds among his own wins', async () => {
  const game = await begin(130, COIN, 2, { luck: 19, drawn: 19 });
  // At a luck of 19 one more draw brings the big prize; after it the page counts from 20 again.
  expect(eventPage().text('labLuck')).toBe('再扭1次必得大奖');
  await tap(game, 'btnOne');
  await game.pass(SHOW);
  await closeAll(game, 'CapsuleRewardView', 'HeroCardView');
  expect(eventPage().text('labLuck')).toBe('再扭20次必得大奖');
  await tap(game, 'btnLog');
  // A function, because the same list is counted on two tabs: 13 rows on the first, and on the
  // second just his own win.
  const rows = () => game.part<any>('list').rows.length;
  const all = rows();
  game.row('tabs', 1).tap();
  await game.settle();
  expect([all, rows()]).toEqual([13, 1]);
});

test('goals of the machine are taken once, and the ranking tells what places bring', async () => {
  const game = await begin(130, COIN, 0, { drawn: 16 });
  // Both taps go out before the game settles; the goal still stands in `taken` once and brings a
  // single coin.
  eventPage().part<any>('chests').at(1).raise('tap');
  eventPage().part<any>('chests').at(1).raise('tap');
  await game.settle();
  expect([ownOf(game, 1301).taken, game.held(COIN)]).toEqual([[1], 1]);
  await closeAll(game, 'RewardView');
  await tap(game, 'btnRank');
  expect(game.front).toBe('CapsuleToysRankView');
  expect(game.part<any>('list').rows.length).toBeGreaterThan(20);
});

test('the star wants a wish first; a locked one says from which round, and ten quick taps pay once', async () => {
  const game = await begin(206, STAR, 12);
  await tap(game, 'btnOne');
  // Without a wish the tap ends in a message, and no request 2703 goes out.
  expect([game.told, game.sent(2703)]).toEqual([['请先选择心愿大奖'], []]);
  await tap(game, 'btnChange');
  game.tap('btnOk');
  game.row('list', 3).tap();
  await game.settle();
  // `told` keeps growing, so the message of the first tap is cut off here.
  expect(game.told.slice(1)).toEqual(['请先选择心愿奖励', '第2轮可选']);
  game.row('list', 1).tap();
  game.tap('btnOk');
  await game.settle();
  // Rows count from 0 and wishes from 1, so row 1 is wish 2.
  expect(ownOf(game, 2061).wish).toBe(2);
  for (let i = 0; i < 10; i++) eventPage().part('btnOne').raise('tap');
  await game.pass(SHOW);
  expect([game.sent(2703).length, game.held(STAR), !!Vmgr.getView('BlessStarRewardView')]).toEqual([1, 11, true]);
});

test('a wish comes true at the latest with the last of its draws, and opens the next round', async () => {
  // With 29 draws spent on the wish, the single star pays for its last one. Then `wishing` is back
  // at 0 and the round has gone up to 1.
  const game = await begin(206, STAR, 1, { wish: 1, wishing: 29 });
  await tap(game, 'btnOne');
  await game.pass(SHOW);
  expect([ownOf(game, 2061), game.held(10037)]).toMatchObject([{ round: 1, wishing: 0, wish: 1 }, 1]);
});

test('ten draws are ten: after the last time of a wish they go for others, and the lucky prize that is due comes beside one', async () => {
  // With the random source held at 0 the ten draws come out the same in each run. It is restored
  // before anything is compared, so a failed comparison does not leave later tests with fixed
  // dice.
  const game = await begin(206, STAR, 10, { wish: 4, round: 1 }), dice = vi.spyOn(random, 'next').mockReturnValue(0);
  eventPage().tap('btnTen');
  await game.settle();
  dice.mockRestore();
  const { come, waiting, wish } = ownOf(game, 2061);
  // The entries of `come` add up to 2 + 3 + 2 + 1 + 1 + 1 = 10, as many as were drawn; the wish
  // has been used up on the way and is 0.
  expect([come, waiting, wish]).toEqual([[2, 3, 2, 1, 1, 1], 0, 0]);
});

test.each([[130, 0], [206, 1]] as const)('the rates of %d add up to all', async (kind, wish) => {
  const game = await begin(kind, COIN, 0, { wish });
  await tap(game, 'btnHelp');
  const rows = game.part<any>('list').rows.items as { RewardRate1: number }[];
  // Rates are parts of 10,000, so this sum stands for 100 percent.
  expect(rows.reduce((sum, { RewardRate1 }) => sum + RewardRate1, 0)).toBe(10_000);
});
