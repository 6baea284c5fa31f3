/*
 * Tells the fight tour how a player gets into battles against other players, and how he watches
 * those of others. `rival` covers the lists in which an opponent waits, `contest` and `bracket`
 * the championships with a bracket; the rest have routes of their own. Many of these battles exist
 * only at certain times or ranks, so the starts move the clock, give a phase order or set cups and
 * ranks before `go` runs. `firstMatch` reads ChampionModel, so it can be called only after a
 * contest window has filled it.
 */
import { some } from '../../sandbox/people/people';
import { DAY } from '../../src/framework/util/seconds';
import type { WindowName } from '../../src/framework/view/windows';
import { RoleCtrl } from '../../src/main/self/RoleCtrl';
import type { CloudListItem } from '../../src/pvp/cloudtop/CloudListItem';
import type { Step } from '../../src/pvp/cloudtop/steps';
import { ChampionModel } from '../../src/pvp/contest/ChampionModel';
import { RoleModel } from '../../src/role/RoleModel';
import { by, gods, grown, open, tourFights, type Way } from './fightTour';
import { goToPeak } from './goToPeak';
import { type Game, play } from './play';

/**
 * 12 times 3600 seconds. With BOUT added, goToPeak gets 43,802, which is 12:10:02.
 */
const NOON = 43_200;
/** So long after a bout of the peak championship has begun. */
const BOUT = 602;
/**
 * One person serves as the friend in the list, the mate in the world team and the one who is
 * challenged directly.
 */
const [friend] = some(1, 5);
const team = { others: [friend!.uid], leader: 0, asking: [], asked: [] };

/** Who waits in a list is challenged. */
const rival = (at: WindowName, row: number, button?: string, start?: Way['start']): Way => ({
  at, ...(start && { start }), async go(game) {
    // The cast only picks a signature of `open` that takes no more arguments; the window opened is
    // still `at`.
    await game.open(at as 'ArenaSimpleView');
    // Without a button the row itself is tapped, as for CadvarenaView, where row 5 is the sixth in
    // the list.
    game.row('list', row).tap(button);
    await game.pass(1000);
  },
});

/** A contest whose matches everybody can see. */
const contest = (name: string, at: 'StarKingView' | 'TopTeamView') => async () => {
  // `grown` returns a start, and the second pair of brackets runs it. `contest` is built the same
  // way, so its result fits `start`.
  const game = await grown()();
  await game.order(`phase ${name} to8`);
  // Opened already in the start, because way 93 calls firstMatch without opening a window first.
  await game.open(at, 1);
  return game;
};

/** A match of others in its bracket, by who has won it. */
function firstMatch() {
  // The first group holds everybody, the second the matches by who has won them.
  const [all, winners] = ChampionModel.ins().map!.Ginfo;
  // Match i of the winners was fought by entries 2i and 2i + 1 of the first group. If the player
  // is entry 1, match 0 is his own and is passed over; match 1, between entries 2 and 3, is
  // returned.
  return winners!.Rinfo.find((_, i) => !all!.Rinfo.slice(2 * i, 2 * i + 2).some(({ Uid }) => RoleModel.checkSelfUid(Uid)))!;
}

const bracket = (at: 'StarKingView' | 'TopTeamView', name: string): Way => ({
  at, isShown: true, start: contest(name, at), async go(game) {
    // The comma keeps the order: the window is opened and awaited first, and only then does
    // firstMatch read the model.
    const { Fid: fid, Fids: fids } = (await game.open(at, 1), firstMatch());
    game.part('bracket').ui.bracket.watch({ fid, fids });
    await game.pass(2000);
  },
});

tourFights(/pvp\/modes\//, {
  3: rival('ArenaSimpleView', 0, 'btnFight'),
  7: rival('CadvarenaView', 5, undefined, () => play({ cadvarena: { rank: 4000 }, arena: { points: 1500 } }, { account: 'gods' })),
  11: rival('FriendView', 0, 'btnFight', grown({ friends: { list: [friend!.uid] } })),
  32: by('TeamArenaView', ['btnFight'], {
    async start() {
      const game = await gods();
      // The team arena is met one day after the usual start, and settling lets the game take in
      // the new day.
      game.world.world.turnOn(DAY);
      await game.settle();
      return game;
    },
  }),
  38: { isShown: true, go: (game) => open(game, 38, friend!.uid) },
  49: {
    async go(game) {
      // No window leads here: the controller sends the challenge itself, so this way has no `at`.
      RoleCtrl.ins().requestChatPK(friend!.uid, 1, friend!.name, false);
      await game.pass(3000);
    },
  },
  66: {
    at: 'ChooseMainView', async go(game) {
      await game.open('ChooseMainView');
      game.tap('btnMatch');
      await game.pass(3000);
      game.tap('btnFight');
    },
  },
  69: {
    at: 'SkyPeakMainView', isOnce: true, ends: true, async start() {
      const game = await gods();
      // Five days and eight hours on, both counted in seconds.
      game.world.world.turnOn(5 * DAY + 8 * 3600);
      await game.settle();
      return game;
    }, go: (game) => game.open('SkyPeakMainView', 1),
  },
  83: {
    at: 'KingFightMainView', isOnce: true, start: grown({ kingFight: { conquered: [1, 2, 3, 4], own: { rid: 3, seat: 4 } } }), async go(game) {
      await game.open('KingFightMainView');
      // Row 3 is the fourth tab; slotSeat2 is looked for only after the page has changed to it.
      game.row('tabs', 3).tap();
      await game.settle();
      game.part('slotSeat2').raise('tap');
      await game.pass(1200);
    },
  },
  86: rival('StarArenaView', 0, 'btnFight'),
  89: bracket('StarKingView', 'starking'), 137: bracket('TopTeamView', 'topteam'),
  // Somebody has shared it.
  93: { isShown: true, start: contest('starking', 'StarKingView'), go: (game) => open(game, 93, { fids: firstMatch().Fids }) },
  136: by('WorldTeamMainView', ['btnFight'], { start: grown({ worldTeam: { name: '飞舟队', points: 100, team } }) }),
  154: {
    at: 'AbattoirMatchView', start: grown({ league: { cups: 450, best: 450, seen: 450, shown: 5 } }), async go(game: Game) {
      // The list of opponents may already be in front; then the main window and btnChallenge are
      // left out.
      if (game.front !== 'AbattoirMatchView') {
        await game.open('AbattoirMainView');
        game.tap('btnChallenge');
        await game.pass(3000);
      }
      game.row('list', 0).tap('btnGo');
      await game.pass(1000);
    },
  },
  155: {
    at: 'CloudTopMainView', isOnce: true, async start() {
      const league = { cups: 850, best: 850, seen: 850, shown: 9, fought: 4, taken: [] };
      return grown({ league, cloudLadder: { rank: 21, moved: {} } })();
    }, async go(game) {
      await game.open('CloudTopMainView');
      await game.pass(1000);
      // The player holds rank 21, so the step with rank 12 is above him. It is looked up by the
      // ranks on it, not by its position in the list.
      const steps = game.part('list'), isHigher = ({ plarers }: Step) => plarers.some(({ rank }) => rank === 12);
      const step = steps.rows.items.findIndex(isHigher);
      // The list is scrolled to the step first, so that its row is in view when rowAt asks for it.
      steps.scrollY = steps.placeOf(step);
      (steps.rowAt(step) as CloudListItem).ui.player1.ui.btnChallenge.raise('tap');
      await game.pass(1000);
    },
  },
  156: {
    at: 'PeakMainView', isShown: true, async start() {
      const game = await gods();
      await goToPeak(game, 4, NOON + BOUT);
      return game;
    }, async go(game) {
      await game.open('PeakMainView', 1);
      game.tap('btnWatch');
      await game.pass(1500);
    },
  },
});
