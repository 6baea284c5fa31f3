/*
 * Runs the tab on which viewers stake coins on a match, watch its battles and follow gifts and
 * heat. `onAdded` first observes the model and then sends the requests; answers come back through
 * the model. The last answer on the match is kept in `guess`, from which stakes, cups, battles and
 * heat are all read. `refOpen` checks the hour and asks for the match, `refView` redraws the tab
 * from the answer, and `refGuess` merges smaller news into it. What a match has brought waits in
 * `end` while a replay runs.
 */
import type { cpfleaguechampion, platform_war } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { utilHooks } from '../../../framework/util/utilHooks';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { RoleHelper } from '../../../role/RoleHelper';
import type { RewardOptions } from '../../../ui/reward/CommonRewardView';
import { Toast } from '../../../ui/toast/Toast';
import { Contest } from '../../contest/championRecords';
import { betRate } from '../betRate';
import { PeakHelper } from '../PeakHelper';
import { PeakChat, PeakTabBase } from '../PeakTabBase';
import { Phase, Stage } from '../stageOf';
import { PeakGuessSkin } from './PeakGuessSkin';

type Guess = cpfleaguechampion.S2c_gamble;
type GuessEnd = Partial<cpfleaguechampion.S2c_gamble_end>;

/**
 * The sides have the same numbers as `result` and `vote` in the messages, so they are compared
 * directly.
 */
const LEFT = 1;
const RIGHT = 2;
/** The last bout of a match. */
const LAST_BOUT = 2;
const COIN = 'platformguesscoin';
/** The ranking of who gives most. */
const GIVERS = 3;
const READY = 3;
const ALL_HEAT = 2;

/** The match on which viewers guess, and whose players get their gifts. */
export class PeakGuessView extends PeakTabBase<typeof PeakGuessSkin> {
  static override skin: object = PeakGuessSkin;
  protected override readonly chatType = PeakChat.GUESS;
  /**
   * Undefined until the first answer after the tab is added. `refGuess` changes this object in
   * place.
   */
  private guess: Guess | undefined;
  /** The cups that either side had before the last question. */
  private noted: readonly number[] | undefined;
  /** What the last match has brought, and was not shown yet. */
  private end: GuessEnd = {};
  /**
   * Decides what a tap on the heat does: it collects when a task is ready, else it opens the
   * window.
   */
  private canTakeHeat = false;

  override onAdded(): void {
    super.onAdded();
    const { ui, model, ctrl } = this;
    // A tab that is added again must not draw or compare cups with the match of its former stay.
    this.guess = this.noted = undefined;
    this.switchUI(false);
    this.addTouchEvent(ui.imgGift, () => this.switchUI(!ui.gpGift.visible));
    this.addTouchEvent(ui.btnPackage, () => Vopen('PeakPackageView'));
    this.addTouchEvent(ui.btnCheck, () => this.showVideos());
    this.addTouchEvent(ui.btnWatch, () => this.onBtnWatch());
    this.addTouchEvent(ui.btnMyGuess, () => Vopen('PeakMyGuessView'));
    this.addTouchEvent(ui.gpHot, () => (this.canTakeHeat ? ctrl.sendGetHot(ALL_HEAT, 0) : Vopen('PeakHotView', model.hot.sum)));
    this.addTouchEvent(ui.gpTop, () => Vopen('PeakRankView', GIVERS - 1));
    this.addTouchEvent(ui.btnArray, () => this.onArray());
    this.addTouchEvent(ui.imgSet, () => Vopen('PeakSetView'));
    // Observers come before the requests below, so that no answer finds nobody listening.
    this.observeMatch();
    this.observeHeat();
    ctrl.sendTop();
    ctrl.sendChatJoin();
    // Calling the model's method notifies its observers, so `stateChange` runs once now and not
    // only at the next change of phase.
    model.postStateChage();
    ctrl.sendRank(GIVERS);
    ctrl.sendHot();
  }

  private observeMatch() {
    const { model } = this;
    this.observe(model.postTop, () => this.refOpen());
    this.observe(model.postGuess, (guess: Guess) => this.refView(guess));
    this.observe(model.postStateChage, () => this.stateChange());
    this.observe(model.pushFight, () => this.playFight());
    this.observe(model.pushGuessEnd, (end: GuessEnd) => this.guessEnded(end));
    this.observe(model.endReplay, () => this.showEnd());
    this.observe(model.pushGuess, (bets: Partial<Guess>) => this.refGuess(bets));
    this.observe(model.pushCoin, (coins: number) => this.refGuess({ coins }));
    this.observe(model.postGuessBet, ({ coins, vote }: cpfleaguechampion.S2c_gamble_vote) => {
      // The vote lies one level deeper than `coins`, and `refGuess` merges only the top level. It
      // is therefore set first, so that the redraw already sees it.
      if (this.guess?.versus) this.guess.versus.vote = vote;
      this.refGuess({ coins });
    });
  }

  private observeHeat() {
    const { model, ui } = this;
    this.observe(model.pushGiftMsg, () => this.getPlayerHot());
    this.observe(model.postPlayerHot, () => this.refHot());
    this.observe(model.postHot, (tasks: readonly platform_war.HeatTask[] = []) => {
      this.canTakeHeat = ui.gpHot.red = tasks.some(({ task_state }) => task_state === READY);
    });
    this.observe(model.postRank, ({ kind, rank_role = [] }) => {
      if (kind !== GIVERS) return;
      // Sorts a copy, so the answer stays as it came for other observers. An empty ranking leaves
      // `first` undefined and leads to the substitute text.
      const [first] = rank_role.toSorted((a: platform_war.RankRole, b: platform_war.RankRole) => a.rank - b.rank);
      this.refTop(first ? RoleHelper.serAndName(first.server_name, first.name) : Lang.PLATFORM_PEAK62);
    });
    this.observe(model.postGiftTop, (name: string) => this.refTop(name));
  }

  // The match

  private get versus() {
    return this.guess?.versus?.versus;
  }

  private refOpen() {
    const { gpOpening, closing } = this.ui, { sTime = 0, eTime = 0 } = this.model, now = utilHooks.serverTime();
    // Open from `guessSec` after the start, inclusive, up to `eTime`, exclusive. While the times
    // are unknown both are 0, which counts as closed.
    const isOpen = sTime + PeakHelper.guessSec <= now && now < eTime;
    gpOpening.visible = isOpen;
    closing.visible = !isOpen;
    Vmgr.getView('PeakMainView')?.hideInfo(!isOpen);
    if (isOpen) this.getData();
    else closing.awaits(PeakHelper.guessSec, Lang.PEAK_GUESS_CLOSED);
  }

  protected override getData(): void {
    this.ctrl.sendGuess();
  }

  private refView(guess: Guess) {
    const { ui } = this, { left, right, result = 0, lWins = 0, rWins = 0 } = guess.versus?.versus ?? {}, isThere = !!guess.versus;
    // Has to be set before the calls below: `cupsOf`, `getPlayerHot` and `refBtnWatch` read the
    // match from this field.
    this.guess = guess;
    for (const part of [ui.left, ui.right, ui.btnPackage, ui.btnCheck]) part.visible = isThere;
    ui.cantGuess.visible = !isThere;
    // A `result` of 0 means undecided and gives undefined, which keeps an open match apart from a
    // lost one, which gives false.
    const cups = [this.cupsOf(LEFT), this.cupsOf(RIGHT)] as const, hasWon = (side: number) => (result ? result === side : undefined);
    ui.left.show(left, cups[0], hasWon(LEFT));
    ui.right.show(right, cups[1], hasWon(RIGHT));
    // The effect compares the cups noted before the request with the new ones. The note is dropped
    // afterwards, so a later refresh does not play it again.
    [ui.left, ui.right].forEach((role, i) => this.noted && PeakHelper.playCupEff(this.noted[i]!, cups[i]!, role.cups, ui.gpDuel));
    this.noted = undefined;
    ui.point.visible = !!left && !!right && lWins + rWins > 0;
    ui.point.setData(lWins, rWins, false);
    ui.gpGift.show(guess.versus);
    this.refGuess({});
    ui.gift.setRoleInfo(left?.uid, right?.uid);
    this.getPlayerHot();
    this.refBtnWatch();
  }

  /** Which bout of the match runs. */
  private getMatchNum(): number {
    const { bout, day } = PeakHelper.state;
    // `bout` counts through the whole day and the remainder gives the place within a match: with a
    // `BattleSubCnt` of 3, bout 7 is place 1. A negative `bout` stands for the last place.
    return bout < 0 ? LAST_BOUT : bout % Conf.LeagueChampionArrange[day]!.BattleSubCnt;
  }

  /** The cups of the bout that runs; before its fights those of the last one, and none while viewers guess. */
  private cupsOf(side: number): number {
    const { state1, state2 } = PeakHelper.state, { bList = [] } = this.versus ?? {};
    if (state1 !== Stage.MATCHES) return PeakHelper.cupsOf(side, bList);
    // Before the first bout this gives -1, for which there is no entry, so the side has no cups.
    const bout = this.getMatchNum() - (state2 === Phase.PREPARE ? 1 : 0);
    const fights = state2 === Phase.GUESS ? [] : (bList[bout]?.rList ?? []);
    return fights.filter(({ result }) => result === side).length;
  }

  protected override noteCup(): void {
    // Must run while `guess` still holds the old answer; without a match nothing is noted and no
    // effect follows.
    if (this.versus) this.noted = [this.cupsOf(LEFT), this.cupsOf(RIGHT)];
  }

  private showVideos() {
    const { left, right, bList = [], result } = this.versus ?? {};
    Vopen('PeakVideoView', left, right, bList, result, PeakHelper.getMatchIds(bList), PeakHelper.getMatchIdx(bList));
  }

  // Battles that are seen as they are told

  /** Those of the bout that runs. */
  private get fids(): string[] {
    if (PeakHelper.state.state1 !== Stage.MATCHES) return [];
    // A fight without an id is left out, as `flatMap` drops the empty array.
    return this.versus?.bList?.[this.getMatchNum()]?.rList?.flatMap(({ fid }) => fid || []) ?? [];
  }

  private refBtnWatch() {
    const { btnWatch, lblVs } = this.ui;
    btnWatch.visible = this.fids.length > 0;
    // The button and the label share one place: at most one is visible, and neither without a
    // match.
    lblVs.visible = !!this.versus && !btnWatch.visible;
  }

  private onBtnWatch() {
    const { model, ctrl, fids } = this;
    if (!fids.length || ctrl.isReplaying) return;
    // `playRecords` takes no arguments, so the model has to hold the battles before the call.
    model.showPoint = false;
    model.fids = fids;
    ctrl.playRecords();
  }

  /** A battle was told: who looks sees it, after those that he is seeing. */
  private playFight() {
    const { model, ctrl, versus } = this;
    if (!ctrl.isReplaying && Vmgr.getView('PeakMainView')?.visible) {
      // Only the newest battle is kept for somebody who is not yet watching. The score is that of
      // the last answer, since `getData` asks for a new one only at the end. During a replay the
      // list is left alone.
      model.fids = model.fids.slice(-1);
      model.lWins = versus?.lWins ?? 0;
      model.rWins = versus?.rWins ?? 0;
      ctrl.playRecords();
    }
    this.getData();
  }

  // Stakes

  private refGuess(news: Partial<Guess>) {
    const { guess, versus } = this;
    // News that comes before the first answer is dropped, as there is nothing to merge it into.
    if (!guess) return;
    Object.assign(guess, news);
    const { coins, leftBet, rightBet } = guess, { left, right } = versus ?? {}, isFull = !!left && !!right;
    const vote = guess.versus?.vote ?? 0, { state1, state2 } = PeakHelper.state;
    const canBet = state1 === Stage.MATCHES && state2 === Phase.GUESS;
    // If one side of the match is empty, stakes and vote show as 0, the names are left out and the
    // part is grey. With both players there it is grey only for somebody who has not voted and no
    // longer can.
    this.ui.guess.setData({
      isSupport: true, iconType: COIN, iconNum: coins, lVote: isFull ? leftBet : 0, rVote: isFull ? rightBet : 0,
      isVote: isFull ? vote : 0, isGray: !isFull || (!vote && !canBet), fun: (side) => this.openBet(side),
      ...(isFull && { lName: left.name, rName: right.name }),
    });
  }

  private openBet(side: number) {
    const { guess, versus } = this, player = side === LEFT ? versus?.left : versus?.right;
    if (!guess || !player) return;
    if (guess.versus?.vote) return Toast.popTip(Lang.IS_GUESS);
    // `betRate` takes the chosen side's stakes first, so the arguments change places for the right
    // side.
    const { coins, leftBet, rightBet } = guess, rate = side === LEFT ? betRate(leftBet, rightBet) : betRate(rightBet, leftBet);
    Vopen('ChampionBetView', Contest.PEAK, {
      side, rate, roleUid: `${player.uid}`, roleName: player.name, serName: player.srvname, coinNum: coins, maxNum: Conf.LeagueChampionCnf.BetLimit,
      until: PeakHelper.state.until,
    });
  }

  private guessEnded(end: GuessEnd) {
    // Stored before the check below: if a replay is running, `endReplay` calls `showEnd` later and
    // finds it here.
    this.end = end;
    this.getData();
    if (!this.ctrl.isReplaying) this.showEnd();
  }

  /** What the match has brought. Who still sees its last battle is not told before. */
  private showEnd() {
    const { mySup = 0, myNor = 0, winbet = 0 } = this.end, prize = mySup || myNor;
    // Emptied before anything is shown, so the end of a later replay does not announce the same
    // result twice. With an empty `end` neither branch applies.
    this.end = {};
    const show = (options: RewardOptions) => WinPushMgr.addWin({ view: 'RewardView', param: [options], doViews: ['PeakMainView'] });
    if (prize) {
      const tipStr = mySup ? Lang.PLATFORM_PEAK65 : Lang.PLATFORM_PEAK66;
      show({ rewards: PropType.getRewardList(prize), tipStr, imgTitle: 'peak63_png' });
    } else if (winbet) show({ rewards: [PropItemInfo.createVirtualdItem(COIN, winbet)!], tipStr: Lang.PLATFORM_PEAK64 });
  }

  // Gifts

  private switchUI(isGift: boolean) {
    const { chat, gpGift } = this.ui;
    this.state = isGift ? 'gift' : '';
    gpGift.visible = isGift;
    // The chat is lower then: one way beside it has room.
    chat.ui.btn2.visible = !isGift;
    gpGift.askGifts();
  }

  // How hot it is

  private getPlayerHot() {
    const { left, right } = this.versus ?? {};
    // An empty side adds no id to the request.
    this.ctrl.sendPlayerHot([left, right].flatMap((player) => player?.uid ?? []));
  }

  private refHot() {
    const { ui, versus, model: { hot } } = this;
    // A missing player or an unknown heat shows as 0.
    ui.left.showPopularity(hot[versus?.left?.uid ?? 0] ?? 0);
    ui.right.showPopularity(hot[versus?.right?.uid ?? 0] ?? 0);
    ui.gpHot.label = StringUtils.format(Lang.PLATFORM_PEAK48, CommonUtils.transNum(hot.sum));
  }

  private refTop(name: string) {
    this.ui.gpTop.label = StringUtils.format(Lang.PEAK_TOP_GIVER, name);
  }
}
