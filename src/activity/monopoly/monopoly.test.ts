/*
 * Plays the event through its page in a simulated game and checks what was sent, what the player
 * then owns and which view is in front. `openFestival` sets the starting state, and `ownOf` gives
 * the record that the taps change. Time passes only by `game.pass` or `game.settle`, so results
 * are read after one of them. The last two tests feed data straight into a view, without a game.
 */
import { expect, test } from 'vitest';
import { eventPage, openFestival, ownOf, reopen } from '../../../tests/kit/festival';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { MonopolyBannerView } from './MonopolyBannerView';
import { MonopolyGridView } from './MonopolyGridView';

test('quick taps throw the die once; a number of his own choice leads exactly there, and its reward is in the bag', async () => {
  const game = await openFestival(117, { grid: 2, magic: 1 });
  // All eight taps come before any time passes, so seven of them meet a throw under way; one
  // request and one used throw must be left.
  for (let i = 0; i < 8; i++) eventPage().part('btnThrow').raise('tap');
  await game.pass(5000);
  expect([game.sent(4751).length, ownOf(game, 1171).used]).toEqual([1, 1]);
  Vclose('RewardView');
  game.world.world.change(() => Object.assign(ownOf(game, 1171), { grid: 2, magic: 1 }));
  await reopen(game, 117);
  // The die may have brought the same.
  const before = game.held(10041);
  eventPage().tap('btnMagic');
  // Row 1 means two steps: from grid 2 it leads to 4, and the one `magic` is used up.
  eventPage().row('list', 1).tap();
  await game.pass(5000);
  expect([ownOf(game, 1171).grid, ownOf(game, 1171).magic, game.held(10041) - before, game.front]).toEqual([4, 0, 1, 'RewardView']);
});

test('who leaves during a throw finds its reward in the bag, and sees it when he comes back', async () => {
  const game = await openFestival(117, { grid: 2 });
  eventPage().tap('btnMagic');
  eventPage().row('list', 1).tap();
  // The page is left before the throw has had any time. After 3000 ms the reward must be held, but
  // its view waits until page 117 is open again.
  await game.open('ThemeActivityView', 102, 1);
  await game.pass(3000);
  expect([game.held(10041), Vmgr.getView('RewardView')]).toEqual([1, undefined]);
  await game.open('ThemeActivityView', 117, 1);
  expect(game.front).toBe('RewardView');
});

test('a prize is taken once; who has too few coins is led back, and without a throw nothing is asked', async () => {
  // With `used` at 99 and `magic` at 0 each button just brings a message, two in all, and no 4751
  // goes out. The 70 coins are enough for the prize at 60, so the banner is red until that one is
  // taken.
  const game = await openFestival(117, { coins: 70, used: 99, magic: 0 });
  eventPage().tap('btnThrow');
  eventPage().tap('btnMagic');
  expect([game.told.length, game.sent(4751)]).toEqual([2, []]);
  eventPage().part<MonopolyBannerView>('banner').ui.item.raise('tap');
  await game.settle();
  expect([game.front, eventPage().part<MonopolyBannerView>('banner').ui.imgRed.visible]).toEqual(['MonopolyTargetView', true]);
  const row = game.row('list', 0);
  row.tap('btnGet');
  await game.settle();
  expect([ownOf(game, 1171).taken, game.held(10019), game.front]).toEqual([[60], 2, 'RewardView']);
  Vclose('RewardView');
  await game.settle();
  expect([game.row('list', 0).shows('imgTaken'), eventPage().part<MonopolyBannerView>('banner').ui.imgRed.visible]).toEqual([true, false]);
  game.row('list', 1).tap('btnGo');
  await game.settle();
  expect(game.front).toBe('ThemeActivityView');
});

test('a prize that waits is red at each visit', async () => {
  await reopen(await openFestival(117, { coins: 70 }), 117);
  expect(eventPage().part<MonopolyBannerView>('banner').ui.imgRed.visible).toBe(true);
});

test('an event that ends pays by mail what was reached and not taken', async () => {
  // The prize at 60 is already taken, so the letter is for what 155 coins reach beyond it.
  const game = await openFestival(117, { coins: 155, taken: [60] });
  await game.order('event end');
  expect(game.world.state.mail.letters.map(({ title }) => title)).toContain('环岛历险');
});

// Level 0 has no words, and 3 and 4 both read as the highest. The count is shown from 2 on; a
// count of 1 leaves its label empty.
test.each([[0, 1, ''], [1, 1, '等级：1'], [3, 2, '最高等级'], [4, 2, '最高等级']])('an island of level %d', (Lv, Cnt, words) => {
  const cell = new MonopolyGridView();
  cell.data = { Grid: 1, State: 2, Lv, Cnt, Icon: '' };
  expect([cell.ui.labLv.text, cell.ui.labCnt.text, cell.isPurple]).toEqual([words, Cnt > 1 ? `${Cnt}` : '', false]);
});

test('a banner without a further prize says that all is won', () => {
  const banner = new MonopolyBannerView();
  banner.data = { ReachNum: 900, NextNeed: 500, Reward: [], NextReward: false };
  expect([banner.ui.grpPrize.visible, banner.ui.grpOver.visible]).toEqual([false, true]);
});
