import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Lock } from './lock';
import type { MainBottomNavBar } from './MainBottomNavBar';

let game: Game;
let bar: MainBottomNavBar;
beforeEach(async () => {
  game = await play({ bag: { stacks: [] } } as never);
  bar = Vmgr.getView('MainBottomNavBar')!;
});

const tab = () => bar.getButtonNameByIndex(bar.navGroup.value ?? -1);

async function go(button: string) {
  game.tap(button);
  await game.settle();
  return [game.front, tab()];
}

test('every tab leads to its window; none holds the player', async () => {
  const there = [
    ['btnCampaign', 'BattleView'], ['btnHero', 'HeroView'], ['btnBag', 'BagView'], ['btnExperience', 'ProvingWidget'],
    ['btnAdVebture', 'ArenaView'], ['btnGuild', 'GuildListView'], ['btnAirShip', 'AirShipView'],
  ] as const;
  for (const [button, window] of there) expect(await go(button)).toEqual([window, button]);
});

test('a story does not let the player go elsewhere', async () => {
  bar.touchType(Lock.STORY);
  bar.onVirtualTouch(3);
  await game.settle();
  expect([game.front, game.told]).toEqual(['AirShipView', [Lang.DRARMTIP]]);
  bar.touchType(Lock.FREE);
  bar.onVirtualTouch(3);
  await game.settle();
  expect(game.front).toBe('BattleView');
});
