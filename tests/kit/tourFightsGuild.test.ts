/*
 * Tells the fight tour how a player gets into the battles of guilds and legions. Most of the work
 * lies in the start: a guild with members, a legion to lead or join, or an island season must
 * exist before the windows have anything to fight. `start` prepares that world, and `go` then
 * opens windows and taps to the battle. Some ways also read or write the world's state directly,
 * so that the row or place they tap is sure to be there.
 */
import { rowOf } from '../../sandbox/guild/adventure/island';
import { adventureOf, season, standing } from '../../sandbox/guild/adventure/season';
import { Office } from '../../sandbox/guild/guilds';
import { some } from '../../sandbox/people/people';
import { freeIn } from '../../sandbox/pve/ore/contest';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import { ElementType } from '../../src/guild/adventure/GuildAdvHelp';
import type { GuildAdvMap } from '../../src/guild/adventure/GuildAdvMap';
import { by, gods, grown, open, tourFights, type Way } from './fightTour';
import { leadGuild } from './leadGuild';
import { leadLegion } from './leadLegion';
import { joinLegion } from './legion';
import type { Game } from './play';
import { playOre } from './playOre';

/**
 * Made once for the module: the games that `leader` makes are given this same array.
 */
const members = some(3, 5).map(({ uid }) => ({ uid, office: Office.MEMBER, given: 0 }));

/** Leads a guild of some people, on the fifth day of the server. */
async function leader() {
  const game = await gods();
  leadGuild(game, { members }, 5);
  // Kinds 6, 35 and 36 share this start, so the bounty phase also runs for the two that do not
  // open its window.
  await game.order('phase bounty start');
  return game;
}

/** That stage of the first map, which wants two teams or three. */
const stage = (pass: number): Way => ({
  at: 'LegionBossMapInfoView', isPaidLater: true, isOnce: true, start: leadLegion, async go(game) {
    // Marks the stages before the wanted one as passed: stage(1) leaves the list empty, stage(4)
    // gives 1, 2 and 3. It is written before the window opens, so that the window finds it. As
    // only three numbers are listed, 4 is the highest stage this can prepare.
    game.world.state.legionBoss.maps[1] = { passes: [1, 2, 3].slice(0, pass - 1), seconds: 0, star: 0 };
    await game.open('LegionBossMapInfoView');
    // `list` is asked for twice. This tap picks the first map; after settling, the rows are its
    // stages, counted from 0, so stage 4 is row 3.
    game.row('list', 0).tap();
    await game.settle();
    game.row('list', pass - 1).tap('btnGo');
    await game.settle();
    game.tap('btnFight');
    await game.settle();
  },
});

tourFights(/guild\/modes\//, {
  6: by('GuildBossView', ['btnFight'], { start: leader, ends: true }),
  12: {
    at: 'GuildRelicMapView', start: grown({ membership: { joined: 1, left: 0, begins: true }, relicWar: { no: 0, used: 0, begins: true } }),
    async go(game) {
      await game.open('GuildRelicMapView');
      game.tap('fort10');
      await game.settle();
      game.tap('btnFight');
      await game.pass(1000);
    },
  },
  35: {
    at: 'GuildAdvView', async start() {
      const game = await leader(), { world, player } = game.world;
      // The three steps belong to one change of the world: jump to the walking phase, turn the
      // clock on by nothing, then ask for the player's adventure. The result is dropped here; `go`
      // asks for it again.
      world.change(() => {
        season.jump(world, 'walk');
        world.turnOn(0);
        adventureOf(player);
      });
      await game.settle();
      return game;
    }, async go(game: Game) {
      // The monster is found by the Type of its row, not by a fixed place, and at least one must
      // stand on the island.
      const { x, y } = standing(adventureOf(game.world.player)).find((one) => rowOf(one).Type === ElementType.MONSTER)!;
      await game.order(`island ${ElementType.MONSTER}`);
      await game.open('GuildAdvView');
      // movePoint is given y before x. The cast is there for the type only, to reach the view's
      // map.
      (Vmgr.getView('GuildAdvView') as unknown as { map: GuildAdvMap }).map.movePoint(y, x);
      await game.settle();
      game.tap('btnFight');
      await game.pass(1000);
    },
  },
  36: by('GuildBountyMainView', ['btnFight'], { start: leader, ends: true }),
  55: {
    at: 'OreAreaView', isOnce: true, isPaidLater: true, start: playOre, async go(game) {
      // The place is asked of the world, so it is one that is free in this game. The same tier 2,
      // area and index then lead down through the three windows.
      const { area, index } = freeIn(game.world.world, 2);
      await game.open('OreTierView');
      await game.open('OreAreaView', 2, area);
      await game.open('OreView', 2, area, index);
      game.tap('btnOccupy');
      await game.pass(1500);
    },
  },
  103: {
    at: 'LegionBossBossView', isPaidLater: true, start: leadLegion, async go(game) {
      await game.open('LegionBossBossView');
      // The button has to be tapped twice to get to the battle; settling in between lets the
      // second tap meet what the first one brought.
      for (let i = 0; i < 2; i++) {
        game.tap('btnFight');
        await game.settle();
      }
    },
  },
  104: stage(1), 106: stage(4),
  // A station breaks by time alone.
  112: { ends: true, go: (game) => open(game, 112, 1) },
  146: {
    at: 'LegionLightWarMainView', async start() {
      const game = await gods();
      // Joining is awaited here, so the player has his legion before `go` opens the window of the
      // light war.
      await joinLegion(game);
      return game;
    }, async go(game) {
      await game.open('LegionLightWarMainView');
      game.row('list', 0).tap('part1');
      await game.pass(1000);
    },
  },
});
