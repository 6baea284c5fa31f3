/*
 * Plays whole draws and checks how their reveal runs: the order of turns, the stops for legendary
 * heroes, skipping, short draws, and the rewards at the end. The helper draw hands the controller
 * an answer made from a string of letters and returns the game with the open window. The tests
 * then let time pass and read the state off the window and its cards, so their waits have to be
 * long enough for the animations.
 */
import { expect, test } from 'vitest';
import type { reward } from '../../../build/types/messages';
import { type Game, play } from '../../../tests/kit/play';
import { touches } from '../../engine';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { TakeCardActionView } from './TakeCardActionView';
import type { TavernCardItem } from './TavernCardItem';
import { TavernCtrl } from './TavernCtrl';
import { TavernModel } from './TavernModel';

const [COMMON, LEGEND] = [1016, 1001];
const TURN = 400;

/** A draw has brought these; legendary ones stand in capitals. */
async function draw(heroes: string, ...[state, options]: Parameters<typeof play>) {
  // A capital L stands for a legendary hero and any other letter for a common one, so cL gives a
  // common hero followed by a legendary one.
  const heroList = [...heroes].map((one) => (one === 'L' ? { heroNo: LEGEND, rare: 4 } : { heroNo: COMMON, rare: 1 }));
  const game = await play(state, options);
  TavernCtrl.ins().onTakeCardBack({ heroList });
  await game.settle();
  return { game, view: Vmgr.getView('TakeCardActionView')! };
}

const cardsOf = ({ ui }: TakeCardActionView) => Array.from({ length: 10 }, (_, i) => ui[`comHero${i}` as 'comHero0'] as TavernCardItem);
/**
 * Answers the indexes of the open cards, so a test can say which ones lie open and not only how
 * many.
 */
const opened = (view: TakeCardActionView) => cardsOf(view).flatMap(({ isShowCard }, i) => (isShowCard ? [i] : []));

/** Closes the cards of heroes who present themselves; answers how many there were. */
async function greet(game: Game) {
  let met = 0;
  for (; game.front === 'HeroCardView'; met++) {
    Vclose('HeroCardView');
    // The next hero needs this time, 1800 ms, to turn and come to the front. With too short a wait
    // the loop would end early and count too few.
    await game.pass(2 * TURN + 1000);
  }
  return met;
}

test('ten cards turn one after another; who is legendary presents himself before the next one turns', async () => {
  const { game, view } = await draw('ccLcccccLc');
  await game.pass(3000);
  // The first L is the third letter, so three turns have begun when the reveal stops for him.
  expect([game.front, view.showCardNum, view.isEnd]).toEqual(['HeroCardView', 3, false]);
  Vclose('HeroCardView');
  await game.pass(4000);
  // Six more turns lead to the second L, the ninth card, and there it stops again.
  expect([game.front, view.showCardNum, view.isEnd]).toEqual(['HeroCardView', 9, false]);
  Vclose('HeroCardView');
  await game.pass(3000);
  expect([opened(view).length, view.isEnd, view.ui.down.alpha, view.ui.down.childrenTouchable]).toEqual([10, true, 1, true]);
});

test('the sky closes with a tap, and the cards come at once', async () => {
  const { view } = await draw('cccccccccc', {}, { skeletons: true }), comes = () => cardsOf(view).every(({ visible }) => visible);
  expect(comes()).toBe(false);
  // No time passes between the tap and the check, so the cards must become visible within the tap
  // itself.
  touches.down(0, 360, 700);
  expect(comes()).toBe(true);
});

test('a tap lays the ordinary cards open; the legendary ones still present themselves, once each', async () => {
  const { game, view } = await draw('cccLcccLcc');
  // Small steps make the skip fall into the run just after the second turn has begun.
  while (view.showCardNum < 2) await game.pass(16);
  view.onTouchBtnSkip();
  // The second skip must have no effect, or the legendary heroes could be queued twice and greet
  // would count more than two.
  view.onTouchBtnSkip();
  // The cards at 3 and 7 are legendary and have yet to present themselves. Other open cards, such
  // as the first, are allowed by arrayContaining.
  expect(opened(view)).toEqual(expect.arrayContaining([1, 2, 4, 5, 6, 8, 9]));
  await game.pass(1500);
  expect([await greet(game), view.isEnd, TavernModel.ins().showHeroCardAry]).toEqual([2, true, []]);
});

test('with fewer cards than ten it ends with the last one', async () => {
  const { game, view } = await draw('ccc');
  await game.pass(4000);
  // The end depends on the number of heroes drawn, so it comes after the third turn and does not
  // wait for ten.
  expect([view.isEnd, view.showCardNum, view.ui.down.childrenTouchable]).toEqual([true, 3, true]);
});

test('a player who wants no paintings sees all cards without a stop', async () => {
  // With these two role numbers set, the legendary heroes at index 1 and 3 do not stop the run.
  const { game, view } = await draw('cLcLcccccc', { role: { numbers: { ShowHeroCT: 1, ShowDrawCT: 1 } } });
  await game.pass(8000);
  expect([game.front, view.isEnd]).toEqual(['TakeCardActionView', true]);
});

test('what dismissed heroes brought is shown at the end; a draw that brought only that has no reveal', async () => {
  const { game } = await draw('c');
  const rinfo = [{ tagtype: 'cash', count: 50 } as reward.OneRewardInfo];
  TavernCtrl.ins().onTakeCardBack({ heroList: [{ heroNo: COMMON, rare: 1 }], rinfo });
  await game.pass(4000);
  expect(game.front).toBe('RewardView');
  for (const window of ['RewardView', 'TakeCardActionView'] as const) Vclose(window);
  // Without a list of heroes there is nothing to turn, so only the window with the rewards may
  // open.
  TavernCtrl.ins().onTakeCardBack({ rinfo });
  await game.settle();
  expect([game.front, Vmgr.getView('TakeCardActionView')]).toEqual(['RewardView', undefined]);
});
