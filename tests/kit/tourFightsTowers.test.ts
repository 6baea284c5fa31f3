/*
 * Tells the fight tour how a player gets into the battles of the towers, the relic guards and the
 * sky crack. Kinds that differ only in a number share a helper: `tower` by the tower chosen,
 * `onCell` by the type of battle, `guardian` by place and stars, `inCrack` by who is tapped. These
 * helpers put the player in front of the wanted battle through a controller, a console order or
 * the world's state, then tap the button that begins it.
 */
import { tables } from '../../sandbox/data';
import { cleared } from '../../sandbox/pve/skycrack/period';
import { Vmgr } from '../../src/framework/view/ViewMgr';
import { TowerCtrl } from '../../src/pve/tower/TowerCtrl';
import { by, grown, rich, tourFights, type Way } from './fightTour';
import { play } from './play';

/** Other towers are open then. */
async function tomorrow() {
  const game = await rich();
  // Ways 15 and 16 need this day, as towers 3 and 4 are not open on the first one.
  await game.order('day');
  return game;
}

const tower = (kind: number, start: Way['start'] = rich): Way => ({
  at: 'TowerView', start, async go(game) {
    // The window may still be there; it is opened only when it is not.
    if (!Vmgr.getView('TowerView')) TowerCtrl.ins().openView();
    await game.pass(1000);
    // The tower is chosen through the controller, and the wait lets the window change to it before
    // btnChallenge is tapped.
    TowerCtrl.ins().requestChooseTower(kind);
    await game.pass(1000);
    game.tap('btnChallenge');
    await game.pass(1000);
  },
});

/** The hero stands on the first cell of the relic tower where such a battle waits. */
const onCell = (type: number): Way => ({
  at: 'RelicTowerView', start: grown(), async go(game) {
    // The keys of the table are the cells, and the first with the wanted FightType is taken. There
    // must be one, or the destructuring throws; kind 46 has no such cell and is listed below with
    // its reason.
    const [cell] = Object.entries(tables.JetThroneDegree).find(([, { FightType }]) => FightType === type)!;
    await game.open('RelicTowerView');
    await game.order(`relic ${cell}`);
    game.tap('btnConfirm');
    await game.pass(1000);
  },
});

/** The guardian of that place, at so many stars. */
const guardian = (place: number, stars: number, isOnce: Partial<Way> = {}): Way => ({
  at: 'RelicGuardView', ...isOnce, async go(game) {
    const { guard } = game.world.state;
    await game.open('RelicGuardView');
    // One star fewer than wanted counts as won, which makes the wanted one the next. guardian(19,
    // 5) takes the guard at index 18, sets 4 stars and taps row 4. This is written before the
    // place is tapped, so the list of stars follows it.
    guard.won[guard.places[place - 1]!] = stars - 1;
    game.row('list', place - 1).tap();
    await game.settle();
    game.row('list', stars - 1).tap('btnFight');
    await game.pass(1000);
  },
});

/** Somebody on the map of a layer of the sky crack. */
const inCrack = (who: 'boss' | 'p1_w1' | 'p1_w2' | 'p1_w3', layer = 1, state = {}): Way => ({
  at: 'SkyCrackMainView', isOnce: true, start: grown(state), async go(game) {
    await game.open('SkyCrackMainView', layer);
    await game.pass(500);
    // `who` is the name of a part in the view. The boss of kind 72 is met on layer 3, with a state
    // made by `cleared(3)`; the others use layer 1 and no special state.
    Vmgr.getView('SkyCrackMainView')!.ui[who].raise('tap');
    await game.settle();
    game.tap('btnFight');
    await game.pass(1000);
  },
});

tourFights(/pve\/modes\/towers/, {
  13: tower(1), 14: tower(2), 15: tower(3, tomorrow), 16: tower(4, tomorrow), 17: tower(5),
  // From here on two teams climb.
  63: tower(5, () => play({ tower: { lv: { 5: 800 } } }, { account: 'gods' })),
  21: by('TowerViewYL', ['btnFight']),
  40: {
    at: 'FateTempleleView', start: grown(), async go(game) {
      await game.open('FateTempleleView', 101);
      Vmgr.getView('FateTempleleView')!.ui.list.rowAt(0)!.part('btnFight').raise('tap');
      await game.pass(1000);
    },
  },
  43: onCell(43), 44: onCell(44), 45: onCell(45), 50: onCell(50), 51: onCell(51), 52: onCell(52),
  53: guardian(19, 5), 54: guardian(18, 6, { isOnce: true }),
  72: inCrack('boss', 3, { skycrack: cleared(3) }), 74: inCrack('p1_w1'), 75: inCrack('p1_w2'), 76: inCrack('p1_w3'),
  126: by('StellarTowerView', ['btnChallenge']),
  138: {
    at: 'RelicTowerBossFinalView', isOnce: true, start: grown({ relic: { score: 10, hard: 1, cell: 30, isFirst: false, guards: 9 } }),
    async go(game) {
      // The tower's own window comes first and gets time to load before the window of the last
      // boss is opened.
      await game.open('RelicTowerView');
      await game.pass(500);
      await game.open('RelicTowerBossFinalView');
      game.tap('btnBattle');
      await game.pass(1000);
    },
  },
}, { 46: 'no cell has it: its line-up is a preview' });
