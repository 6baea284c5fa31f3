/*
 * Plays the bottom bar against a sandbox game: taps go in by button name, and the window in front
 * and the chosen tab are read back. Each test starts with a fresh game and the bar that belongs to
 * it. Besides plain switching, the tests cover a campaign that fails to open, the story lock and
 * the red dots.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { drawSetup } from '../../../sandbox/battle/draw';
import { setRedTip } from '../../../sandbox/main/redTips';
import { type Game, play } from '../../../tests/kit/play';
import { Lang } from '../../framework/config/Lang';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { SecondFightView } from '../../gallery/pages/SecondFightView';
import { Lock } from './lock';
import type { MainBottomNavBar } from './MainBottomNavBar';

let game: Game;
let bar: MainBottomNavBar;
beforeEach(async () => {
  game = await play({ bag: { stacks: [] } } as never);
  bar = Vmgr.getView('MainBottomNavBar')!;
});

/**
 * Without a chosen tab the index becomes -1, which gives an empty name.
 */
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
  // The guild tab shows GuildListView here, and the bar counts that window as part of the guild
  // tab.
  for (const [button, window] of there) expect(await go(button)).toEqual([window, button]);
});

test('where the campaign cannot be had, the player stays in his battle', async () => {
  await viewCode.load('FightView');
  const { start, display, heroes } = drawSetup(7, { fightType: 2 }), battle = await game.open(SecondFightView, start, display, heroes);
  // Only the first opening yields no window; the second tap reaches the real openNamed, and only
  // then does the battle go.
  const open = vi.spyOn(Vmgr, 'openNamed').mockResolvedValueOnce(undefined);
  expect([await go('btnCampaign'), open.mock.lastCall, battle.isSeen]).toEqual([['SecondFightView', ''], ['BattleView'], true]);
  expect([await go('btnCampaign'), battle.isSeen]).toEqual([['BattleView', 'btnCampaign'], false]);
});

test('a story does not let the player go elsewhere', async () => {
  bar.touchType(Lock.STORY);
  // Index 3 is the campaign. Under the lock this gives the tip and leaves AirShipView in front.
  bar.onVirtualTouch(3);
  await game.settle();
  expect([game.front, game.told]).toEqual(['AirShipView', [Lang.DRARMTIP]]);
  bar.touchType(Lock.FREE);
  bar.onVirtualTouch(3);
  await game.settle();
  expect(game.front).toBe('BattleView');
});

test('what waits in a mode lights the tab that leads there', async () => {
  const DUNGEON = 12003, TOWER = 20202, ENDLESS = 20802, CHAPTERS = 22101, TEAM = 21202, KING = 26802, GUILD_TRIAL = 10604;
  const { player, world } = game.world, leads = {
    btnExperience: [DUNGEON, TOWER, ENDLESS, CHAPTERS], btnAdVebture: [TEAM, KING], btnGuild: [GUILD_TRIAL],
  } as const;
  for (const [button, reds] of Object.entries(leads)) {
    for (const red of reds) {
      // Holds the dot after switching on and after switching off, so a dot that stays lit fails
      // too.
      const seen: boolean[] = [];
      for (const isOn of [true, false]) {
        world.change(() => setRedTip(player, red, isOn));
        await game.settle();
        seen.push(game.redDot(button));
      }
      expect([red, ...seen]).toEqual([red, true, false]);
    }
  }
});
