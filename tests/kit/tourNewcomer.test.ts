import { expect, test } from 'vitest';
import { visitAll } from './tour';

/** Where somebody who has just begun sees something else than those who have it all. */
test.each([
  ['new', [
    'BattleView', 'HeroView', 'BagView', 'TavernView', 'BasicTaskView', 'BecomeStrongerWin', 'PreviewView', 'MailView', 'FriendView', 'ChatView',
    'ArraySystemView', 'AdornView',
  ]],
  ['young', [
    'HeroView', 'ForgeHouseView', 'SpiritMainView', 'TowerView', 'ArenaView', 'ShopView', 'GuildListView', 'HeroPlayBackView',
    'SignDayMainView', 'AuctionView', 'FastHookView',
  ]],
] as const)('the windows of a player who is %s', async (start, names) => {
  expect(await visitAll(start, names.map((window) => [window, { window }]))).toEqual([]);
});
