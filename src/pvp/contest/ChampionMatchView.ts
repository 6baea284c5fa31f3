/*
 * Shows one contest on three pages that lie over each other, with one visible at a time. Choosing
 * a page or a part of the bracket only sends a request; the answer is stored in ChampionModel,
 * whose event then redraws the page from the stored record. `type`, `tabIndex` and `field` decide
 * what is asked for, so they are set before `ask` runs. The panes also get `ask` as their `done`
 * callback, which fetches the next state when a part of a stage runs out.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { full } from '../../ui/kit/look';
import type { ContestWay } from '../match/ContestMatch';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionHelper } from './ChampionHelper';
import { ChampionModel } from './ChampionModel';
import { contestOf } from './contestOf';

/**
 * These indexes have to follow the order of `tabs` and of the panes listed in `turnTo`.
 */
const Tab = { MINE: 0, BRACKET: 1, GUESS: 2 } as const;
/**
 * The two kinds of map that can be asked for; they are also the keys of the stage table in
 * ChampionModel.
 */
const QUARTER = 1;
const LAST_FOUR = 2;
/** The part of the last four. */
const FINAL = 4;
const REWARD_RED = 22402;
const TASK_RED = 22401;
const tabs = [
  { title: '我的比赛', icon: 'icon/funcicons/arena.png' },
  { title: '对阵', icon: 'icon/funcicons/champion.png' },
  { title: '竞猜', icon: 'icon/funcicons/dice.png' },
];

/**
 * `satisfies` checks the layout yet keeps its exact shape, from which the class gets the types of
 * `ui`. The three panes share one group, and `turnTo` picks the one to show.
 */
const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/duel_sky.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpPanel: {
    is: 'Group', left: 0, right: 0, top: 84, bottom: 136, parts: {
      mine: { is: 'MyMatchPane' }, bracket: { is: 'BracketPane' }, guess: { is: 'GuessPane' },
    },
  },
  comTopView: { is: 'TopStrip' },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 }, tabs: { is: 'NavTabs', left: 130, right: 24, midY: 0 },
    },
  },
} satisfies Parts;

/**
 * A contest to follow: the own match, the bracket, and the match on which players guess. Other contests say where their
 * line-up, records and rewards are found.
 */
export class ChampionMatchView extends BaseWin<typeof skin> {
  /**
   * Typed as a plain object, so a subclass may put a layout of another shape in its place.
   */
  static override skin: object = skin;
  /** The contest, and the page that shows: live matches ask for both. */
  type = 0;
  tabIndex = 0;
  /** The red points of its rewards. */
  protected readonly reds: readonly number[] = [TASK_RED, REWARD_RED];
  /** The part of the field that shows; the last four follow the quarters. */
  private field = 0;

  /** That of the arena fights here too. */
  protected setLineup(): void {
    FightCtrl.ins().requestArenaDefauce(ATTACK, FightType.ARENA);
  }

  protected showBattles(): void {
    // The guess page opens the same window with 0 for its records of guesses; 1 asks for battles.
    Vopen('ChampionMyGuessListView', this.type, 1);
  }

  protected showRewards(): void {
    Vopen('ChampionRewardView', this.type);
  }

  override initUI(): void {
    super.initUI();
    const { tabs: bar } = this.ui, model = ChampionModel.ins();
    bar.rows.replaceAll(tabs);
    this.addTouchList(bar, ({ index }: RowTap<unknown>) => this.turnTo(index));
    this.refreshOn(this.showMine, ...model.on('MYBATTLE_BACK'));
    this.refreshOn(this.showBracket, ...model.on('MAP_BACK'));
    // A bet or a coin push changes the guess record in place, and new rates come with a fresh
    // record. In each case the whole page is drawn again from `model.guess`.
    this.refreshOn(this.showGuess, ...model.on('GUESS_BACK', 'GUESS_REF_RATE', 'BET_BACK', 'TASK_COIN_PUSH'));
  }

  override open(type: number, tab: number = Tab.BRACKET): void {
    super.open();
    const model = ChampionModel.ins();
    this.type = model.uiType = type;
    // Drops what an earlier contest left behind. The show methods return while their record is
    // missing, so no page can draw another contest's data before the first answer. This has to
    // happen before `turnTo` asks.
    Object.assign(model, { battle: undefined, guess: undefined, map: undefined });
    this.ui.comTopView.title = contestOf(type).name();
    this.turnTo(tab);
  }

  /**
   * Also called from code, as by the button of an empty own match, so it moves the bar's selection
   * itself.
   */
  private turnTo(tab: number) {
    const { tabs: bar, mine, bracket, guess } = this.ui;
    this.tabIndex = bar.selectedIndex = tab;
    [mine, bracket, guess].forEach((pane, i) => (pane.visible = i === tab));
    this.ask();
  }

  /** Asks for what shows; also when a part of a stage has ended. */
  private readonly ask = () => {
    // An arrow function held in a field, because the panes receive it as a bare callback and it
    // still needs `this`.
    const { type, field, tabIndex } = this, ctrl = ChampionCtrl.ins();
    // Parts are counted from 1 on the wire and from 0 here: `field` 2 asks for map kind 1, part 3,
    // and the last four, `field` 4, for kind 2, part 5.
    if (tabIndex === Tab.MINE) ctrl.sendMyBattleMsg(type);
    else if (tabIndex === Tab.GUESS) ctrl.sendGuessMsg(type);
    else ctrl.sendMapMsg(type, field === FINAL ? LAST_FOUR : QUARTER, field + 1);
  };

  private showMine() {
    const { battle } = ChampionModel.ins(), { type } = this;
    if (!battle) return;
    const { IsFinish, Fid: fid, Fids: fids, Teams: teams } = battle;
    // With no teams the spread adds no `teams` at all. Watching is offered only once the match is
    // finished and has a fight record.
    this.ui.mine.show({
      ...ChampionHelper.getStage(type, battle), ...ChampionHelper.getMatch(battle), ...(teams.length && { teams }), done: this.ask,
      empty: Lang.CHAMPION_NO_BATTLE, instead: { label: '看对阵', go: () => this.turnTo(Tab.BRACKET) },
      watch: IsFinish && fid ? () => ChampionHelper.watch(type, { fid, fids }) : undefined,
      ways: [
        { label: '阵容', icon: 'lineup', go: () => this.setLineup() },
        { label: '战绩', icon: 'book', go: () => this.showBattles() },
      ],
    });
  }

  /**
   * Draws only the part being looked at. After quick taps on fields 1 and 3, the answer with
   * `Param` 2 is dropped and the one with `Param` 4 is drawn.
   */
  private showBracket() {
    const { map } = ChampionModel.ins(), { type, field } = this;
    // An answer for another part comes too late.
    if (!map || map.Param !== field + 1) return;
    // The final's tab comes right after the groups, so `CHAMPION_GROUPS` must hold four names for
    // it to get index `FINAL`.
    this.ui.bracket.show({
      ...ChampionHelper.getStage(type, map), done: this.ask, empty: Lang.CHAMPION_NO_BRACKET, rounds: ChampionHelper.getRounds(map),
      tabs: [...Lang.CHAMPION_GROUPS, Lang.CHAMPION_FINAL_TAB], tab: field,
      // Nothing is redrawn here: the former part stays on screen until the answer comes. `field`
      // has to change first, since both the request and the check of the answer read it.
      choose: (chosen) => {
        this.field = chosen;
        this.ask();
      },
      watch: (match) => ChampionHelper.watch(type, match as ReturnType<typeof ChampionHelper.getRounds>[0][0]),
      ways: [{ label: '排行', icon: 'ranking', go: () => Vopen('ChampionRankView', type) }, this.rewards],
    });
  }

  private showGuess() {
    const { guess } = ChampionModel.ins(), { type } = this;
    if (!guess) return;
    const { Vs1, Vs2, LeftRate, RightRate, IsGuess, Coin, Fid: fid, Fids: fids, WinUid } = guess, { chat, coin } = contestOf(type);
    // A winner's uid marks the match as over here, where the own match has `IsFinish`. The sides
    // turn grey when he has not guessed and can no longer do so; after a guess `isVote` tells the
    // state instead.
    this.ui.guess.show({
      ...ChampionHelper.getStage(type, guess), ...ChampionHelper.getMatch(guess), done: this.ask, chat,
      watch: WinUid && fid ? () => ChampionHelper.watch(type, { fid, fids }) : undefined,
      guess: {
        rates: [LeftRate, RightRate], isVote: IsGuess, isGray: !IsGuess && !ChampionHelper.canGuess(guess), iconNum: Coin,
        iconType: coin,
        // Place 1 is the left side with its rate, and any other place the right one. A side that
        // is still empty does nothing.
        fun: (place) => {
          const side = place === 1 ? Vs1 : Vs2;
          if (!side) return;
          const { Uid: roleUid, Name: roleName, SerName } = side, rate = place === 1 ? LeftRate : RightRate;
          // The coins are read at the tap from the record itself, which bets and pushes update in
          // place.
          const stake = { roleUid, roleName, serName: `${SerName ?? ''}`, coinNum: guess.Coin, maxNum: ChampionHelper.mostStake, rate };
          // `End` is a moment of server time, so the bet window can close when guessing ends,
          // however late it was opened.
          Vopen('ChampionBetView', type, { ...stake, until: guess.End });
        },
      },
      ways: [{ label: '记录', icon: 'book', go: () => Vopen('ChampionMyGuessListView', type, 0) }, this.rewards],
    });
  }

  /**
   * Goes through `showRewards` and `reds` on each reading, so a subclass that replaces them
   * changes the button on both pages.
   */
  private get rewards(): ContestWay {
    return { label: '奖励', icon: 'welfare', go: () => this.showRewards(), reds: this.reds };
  }
}
