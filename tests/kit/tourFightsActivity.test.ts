/*
 * Tells the fight tour how a player gets into the battles of kinds found under a wing's modes
 * folder, for wings whose names do not start with guild, pve or pvp. The table maps the number of
 * a battle kind to a Way: `at` names a window, `start` makes the game if a special state is
 * wanted, and `go` taps through to the battle. Helpers build the ways that share a route: a tab of
 * the event window, a console command or a story page. The last table gives a reason for kinds
 * that have no way.
 */
import type { PlotMainView } from '../../src/activity/plot/PlotMainView';
import { ThemeActivityView } from '../../src/activity/theme/ThemeActivityView';
import { Vclose, Vmgr } from '../../src/framework/view/ViewMgr';
import { GameCmd } from '../../src/login/gm/GameCmd';
import { agree, by, gods, open, tourFights, type Way } from './fightTour';
import type { Game } from './play';
import { Seen } from './Seen';

/** The next event has other activities. */
async function nextEvent() {
  const game = await gods();
  // The order comes before the game is handed over, so that `go` opens the event window when the
  // next event already runs.
  await game.order('event next');
  return game;
}

/** In a tab of the event. */
const inTab = (kind: number, go: Way['go'], more: Partial<Way> = {}, sub = 1): Way => ({
  at: 'ThemeActivityView', ...more, async go(game) {
    // `more` is spread before `go` is defined, so a caller can replace `at` or add flags, but the
    // route itself stays the one given here.
    await game.open('ThemeActivityView', kind, sub);
    await game.pass(500);
    await go(game);
    await game.pass(1500);
  },
});

const byCommand = (at: NonNullable<Way['at']>, command: string, more: Partial<Way> = {}): Way => ({
  at, ...more, async go(game) {
    // The command goes straight to GameCmd instead of through a window; settling lets what it
    // opens arrive before btnFight is looked for.
    GameCmd.catchCmd(command);
    await game.settle();
    game.tap('btnFight');
    await game.pass(1000);
  },
});

const story = (kind: number, sub?: number) => inTab(kind, async (game) => {
  // The first time it introduces itself.
  Vclose('PlotIntroduceView');
  // grpItem belongs to the page behind the introduction, so the tap has to wait until that window
  // is gone. A missing `sub` falls back to 1 in inTab: story(136) opens tab 1, story(161, 2) tab
  // 2.
  await game.pass(500);
  new Seen(ThemeActivityView.ins()!.getCurPanel<PlotMainView>()!['map'].front!).tap('grpItem');
}, {}, sub);

// Also those of a wing that has no tour of its own.
tourFights(/src\/(?!guild|pve|pvp)\w+\/modes\//, {
  31: byCommand('DreamLandBossView', '@dreamland'), 33: byCommand('BraveFightMainView', '@brave', { ends: false }),
  39: by('GodComeView', ['btnEnter'], { ends: true }),
  42: inTab(122, async (game) => game.tap('btnFight'), { start: nextEvent }),
  70: inTab(137, async (game: Game) => {
    // Only the chapter after the last one won is tapped: with 3 won, the row whose chapter_no is
    // 4. It is looked up by number, so the order of the rows does not matter, but one chapter must
    // still be left.
    const { won } = game.world.state.fateduel.duels[137]!, chapters: { chapter_no: number }[] = game.part('list').rows.items;
    game.row('list', chapters.findIndex(({ chapter_no }) => chapter_no === won + 1)).tap('btnGo');
  }),
  // Where no goal is reached it shows what the next one brings.
  81: inTab(150, async (game) => {
    game.row('list', 0).tap('btnGo');
    await game.settle();
    game.tap('btnFight');
  }, { ends: true, isPaidLater: true }),
  71: story(136), 109: story(161, 2), 134: { go: (game) => open(game, 134, 2001, 1363, 1) },
  92: inTab(156, async (game) => {
    // The battle does not begin with this tap. ConfirmWin has to be there before its first button
    // is raised, then `agree` answers what follows, and btnOnUp comes last.
    game.tap('btnFight');
    await game.pass(500);
    // Nobody helps him.
    Vmgr.getView('ConfirmWin')!.btns[0]!.raise('tap');
    await game.pass(1000);
    await agree(game);
    game.tap('btnOnUp');
  }, { start: nextEvent, isRun: true, isPaidLater: true }),
  100: {
    at: 'HeroIllustrationHeroMainView', isShown: true, async go(game) {
      await game.open('HeroIllustrationHeroMainView', 1001, true, false);
      game.tap('btnPlay');
    },
  },
  132: {
    at: 'TrainView', ends: true, async go(game) {
      // If TrainView is already in front, the way goes on from there instead of coming through
      // HeroRareView again.
      if (game.front !== 'TrainView') await game.open('HeroRareView', 2, true);
      game.tap('btnbattle');
      await game.pass(500);
    },
  },
}, { 82: 'no event tells that story', 110: 'no event tells that story' });
