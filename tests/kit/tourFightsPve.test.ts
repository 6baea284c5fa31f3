/*
 * Tells the fight tour how a player gets into the battles he fights alone, except the towers,
 * which the pattern leaves out. Plain cases use `by` with a window and its button; the others walk
 * through a maze, a map or a dungeon, sometimes opened through its controller. Which cell, place
 * or row to tap is read from the running game, since it depends on how far the player has come.
 * The last table gives a reason for kinds without a way.
 */
import { Vmgr } from '../../src/framework/view/ViewMgr';
import { MapAdventureModel } from '../../src/pve/adventure/MapAdventureModel';
import { DungeonFloorCtrl } from '../../src/pve/dungeon/DungeonFloorCtrl';
import { MazeCtrl } from '../../src/pve/maze/MazeCtrl';
import { agree, by, grown, rich, tourFights, type Way } from './fightTour';
import type { Game } from './play';
import { Seen } from './Seen';

/**
 * Serves as both `party` and `standing` in the dungeon, so nobody of the party has fallen when the
 * way begins.
 */
const ALL = [1, 2, 3, 4, 5];

/** From the page of the endless modes into the choice of the first buff, and on. */
const endless = (tab: number): Way => ({
  at: 'EndLessJumpView', isRun: true, isPaidLater: true, async go(game) {
    await game.open('EndLessJumpView', tab);
    game.tap('btnFight');
    await game.pass(1000);
    // Tab 0, which is kind 23, goes on without a line-up; tab 1, kind 41, needs btnOnUp first.
    if (tab) {
      game.tap('btnOnUp');
      await game.pass(1500);
    }
    game.tap('fight');
    await game.pass(500);
    await agree(game);
    // If no buff is offered, the way ends here; otherwise listBuff would be looked for in some
    // other window.
    if (game.front !== 'EndLessTrialBuffView') return;
    game.row('listBuff', 0).tap();
    game.tap('btnConfirm');
    await game.pass(1500);
  },
});

tourFights(/pve\/modes\/(?!towers)/, {
  1: by('BattleView', ['btnFight'], { start: rich }),
  5: {
    at: 'MazeLevelView', isOnce: true, start: grown(), async go(game) {
      MazeCtrl.ins().mazeMainUI(true);
      await game.pass(1500);
      // A cell must be both shown and open to a request. `visible` is tested first, so the data of
      // hidden cells is not touched.
      const cell = Vmgr.getView('MazeLevelView')!['cells'].find(({ visible, data }) => visible && data.canRequest)!;
      new Seen(cell).tap('touchGroup');
      await game.settle();
      game.tap('btnFight');
      await game.pass(1000);
    },
  },
  10: {
    at: 'MapAdventureEctypView', isOnce: true, start: grown(), async go(game) {
      await game.open('MapAdventureEctypView');
      // The index found in the model is used on the children of grpPlaces, so both must keep the
      // same order.
      const place = MapAdventureModel.ins().places.findIndex(({ state }) => state === 1);
      new Seen(Vmgr.getView('MapAdventureEctypView')!.ui.grpPlaces.at(place)!).tap();
      await game.pass(1500);
    },
  },
  19: {
    at: 'RealmView', start: grown(), async go(game) {
      await game.open('RealmView');
      // The number of floors won is also the index of the next one, as rows count from 0: with
      // nothing won it is row 0, with 4 won row 4.
      const row = game.row('view_list', game.world.state.realm.won[1] ?? 0);
      // A row shows either a prize to fetch or a battle; the prize button is taken when it is
      // there.
      row.tap(row.shows('btnPrice') ? 'btnPrice' : 'btn_battle');
      await game.pass(1000);
    },
  },
  20: {
    at: 'DungeonFloorMapView', isShown: true, isOnce: true, start: grown({ dungeon: { party: ALL, floor: 1, standing: ALL } }),
    async go(game) {
      DungeonFloorCtrl.ins().C2sGetInfo();
      await game.pass(2500);
      // The monster is raised on the board itself, which needs the map to be there: hence the long
      // wait after the controller's request.
      Vmgr.getView('DungeonFloorMapView')!.ui.board.monsters[0]!.raise('tap');
      await game.pass(600);
      game.tap('btnFight');
      await game.pass(500);
    },
  },
  23: endless(0), 41: endless(1),
  37: by('JingJieTBMainView', ['btnFight'], { start: rich }),
  // The first chapters want two teams, the later ones three.
  57: by('ForeignInfoView', ['btnFight'], { start: rich }),
  94: by('ForeignInfoView', ['btnFight'], { start: grown({ foreign: { won: 17 } }) }),
  149: {
    at: 'RuneSpiritLevelView', async go(game: Game) {
      await game.open('RuneSpiritMainView');
      game.row('list', 0).tap('grpBack');
      await game.pass(1000);
      game.tap('btnFight');
      await game.pass(2000);
      // Without the line-up window in front there is no btnOnUp to tap, and the way is done.
      if (game.front !== 'RuneSpiritArrayView') return;
      game.tap('btnOnUp');
      await game.pass(1500);
    },
  },
}, {
  22: 'no map has tasks of the day',
  92: 'an event has it: see there',
  95: 'no window begins it; src/battle/view/watched.test.ts shows it',
  135: 'no window begins it; src/battle/view/watched.test.ts shows it',
});
