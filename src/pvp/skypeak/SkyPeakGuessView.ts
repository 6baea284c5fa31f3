/*
 * Shows the match on which players guess, with its votes and chat, or between contests a countdown
 * with the player's standing. Requests go out through the controller, and the answers land in the
 * model, whose posts call refresh for the whole pane and refVotes for the vote panel alone. The
 * day in guessInfo decides between the two faces: 0 means that no contest runs. Leaving the pane
 * releases the cup animation and tells the server.
 */
import type { skypeak } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { colours } from '../../ui/kit/look';
import { atTurns } from './atTurns';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakGuessViewSkin } from './SkyPeakGuessViewSkin';
import { SkyPeakHelper, Stage } from './SkyPeakHelper';
import { SkyPeakModel } from './SkyPeakModel';
import { SkyPeakVideoView } from './SkyPeakVideoView';
import { narrow } from './narrow';
import { showStage } from './showStage';

const CHAT = 8;
const CHAT_TAB = 1;
/** The words that fly over the screen behind the chat. */
const BULLETS = 2;
const REWARD_REDS = [22405, 23603];
const OF_OTHERS = 2;
const BUBBLE = { bgRes: 'img_chat_qipao_png', bgWidth: 688, isShowArrow: true } as const;

const green = (text: number | string) => StringUtils.format(Lang.STRING_FORMAT2, colours.paper.good, text);
const red = (text: number | string) => StringUtils.format(Lang.STRING_FORMAT2, colours.paper.bad, text);

/** The match of the day on which players guess, and what they say of it. */
export class SkyPeakGuessView extends BaseTabPane<typeof SkyPeakGuessViewSkin> {
  static override skin: object = SkyPeakGuessViewSkin;
  /**
   * Held while the face between contests is shown; endCup releases it and sets it back to null.
   */
  private cup: BaseUIEntity | null = null;

  override onAdded(): void {
    const { btnVideo, btnReward, btnGo, chat } = this.ui, model = SkyPeakModel.ins();
    btnReward.label = Lang.MENU_REWARD;
    btnGo.label = Lang.SKYPEAD_BTN_GO;
    narrow(btnGo);
    this.addTouchEvent(btnVideo, () => model.guessInfo?.match && Vopen(SkyPeakVideoView, model.guessInfo.match, OF_OTHERS));
    this.addTouchEvent(btnReward, () => Vopen('SkyPeakRewardView'));
    this.addTouchEvent(btnGo, () => Vopen('ChooseMainView'));
    this.observe(model.postStartGuessFight, (fight) => FightCtrl.ins().startSkyPeakFight(fight));
    this.refreshOn(this.refresh, model.postUpdateGuess, model.postGuessEnd);
    // A change in votes redraws the panel without building the duel and the countdown again.
    this.refreshOn(this.refVotes, model.postUpdateGuessVote);
    chat.initChat(CHAT);
    chat.setChatEmojiBgParam(BUBBLE);
    chat.setBtn([
      { source: 'btn_tianxuanzhizhan_jingcai_png', cbFun: () => Vopen('SkyPeakGuessRecordView') },
      { source: 'btn_tianxuanzhizhan_jaingli_png', cbFun: () => Vopen('SkyPeakRewardView'), rpArr: REWARD_REDS },
      { source: 'btn_tianxuanzhizhan_liaotian_png', cbFun: () => Vopen('ChatView', CHAT_TAB, { BulletInsType: BULLETS }) },
    ]);
    const ask = () => SkyPeakCtrl.ins().sendGetGuessInfo();
    atTurns(this, ask);
    // Asked last, when the observers that will draw the answer are in place.
    ask();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.endCup();
    // Sent whenever the pane is removed, and no answer is awaited.
    SkyPeakCtrl.ins().sendLeaveGuess();
  }

  private refresh() {
    const { guessInfo } = SkyPeakModel.ins(), { duel, btnVideo, labDate, labTime } = this.ui;
    if (!guessInfo) return;
    const { day, stime, etime, match } = guessInfo, ask = () => SkyPeakCtrl.ins().sendGetGuessInfo();
    this.state = day ? 'game' : 'notOpen';
    // The rest needs a contest day, so this face is drawn separately and the cup is left running.
    if (!day) return this.showStart(stime, ask);
    this.endCup();
    // A day without a match falls back to an empty object: both sides stay undefined and the lists
    // empty, so the duel shows its empty picture and the replay button hides.
    const { left, right, results = [], fids = [] } = match ?? ({} as Partial<skypeak.Match>);
    const state = SkyPeakHelper.getPeakStateTime(day, etime);
    // Picks the picture for an empty duel: one while the match is still being prepared, another
    // for the later stages or after the end.
    const isPreparing = !state.IsEnd && state.Stage === Stage.PREPARING;
    btnVideo.visible = !!left && !!right && fids.length > 0;
    duel.show({
      left, right, words: Lang.CHOOSE_PLAYER_NAME2, ...(results.length && { isLeftWin: SkyPeakHelper.hasLeftWon(results) }),
      ...(fids.length && { watch: () => FightCtrl.ins().startSkyPeakFight(SkyPeakHelper.replayOf({ left, right, results, fids })) }),
      empty: isPreparing ? 'img_lddf_lddfsjjks_ysz_png' : 'img_benfuzhengbasai_yingzhang1_ysz_png',
    });
    // When the stage's time is up, ask fetches the next state.
    labDate.runs = TextFlow(showStage(labTime, day, stime, etime, ask));
    // The panel depends on the sides and the stage too, so new match data must redraw it as well.
    this.refVotes();
  }

  private refVotes() {
    const { guessInfo } = SkyPeakModel.ins();
    // Vote news may come before the first answer or between contests, when there is no panel to
    // fill.
    if (!guessInfo?.day) return;
    const { day, etime, leftVote, rightVote, match: { left, right, vote = 0 } = {} } = guessInfo, areThere = !!left && !!right;
    // Guessing needs both players, a stage that has not ended, and that stage to be the guessing
    // one.
    const state = SkyPeakHelper.getPeakStateTime(day, etime), canGuess = areThere && !state.IsEnd && state.Stage === Stage.GUESSING;
    // The panel turns grey only for a player who has not voted and no longer can. With vote 1 it
    // keeps its colours after guessing has closed; with vote 0 it goes grey then. While a side is
    // missing, both counts show 0.
    this.ui.panel.setData({
      isSupport: true, lVote: areThere ? leftVote : 0, rVote: areThere ? rightVote : 0, isVote: vote, isGray: !vote && !canGuess,
      ...(areThere && { lName: left.name, rName: right.name }), fun: (side) => SkyPeakCtrl.ins().sendGuess(side),
    });
  }

  // Between two contests

  private showStart(stime: number, ask: () => void) {
    const { labLeft, labStatus, labName, labMine, grpCup } = this.ui, { PlayerCount } = Conf.ApexMatchCnf;
    // The assertion holds because refresh, the sole caller, has already returned when guessInfo is
    // missing. Qualified players see their standing in green, others in red.
    const rank = SkyPeakModel.ins().guessInfo!.myTXRank, isIn = SkyPeakHelper.isQualified(rank), colour = isIn ? green : red;
    showTimeLeft(labLeft, stime, { style: Span.DAYS_OR_CLOCK, done: ask });
    labStatus.runs = TextFlow(StringUtils.format(Lang.SKYPEAK_STATUS, green(PlayerCount)));
    labName.text = Lang.SKYPEAD_NAME_TIP1;
    const standing = Lang.CHAMPION_TIT_TIP + colour(isIn ? Lang.CHAMPION_TIP1 : Lang.CHAMPION_TIP2);
    // The rank takes the same colour as the standing before it, and a rank of 0 turns into the
    // words for not being listed.
    labMine.runs = TextFlow(standing + Lang.SKYPEAK_RANK + colour(rank || Lang.NOT_LISTED));
    // Created once: a further refresh between contests keeps the running animation instead of
    // laying a second one over it.
    this.cup ??= createDB('jiangbasaijiangbei', 0, 0, grpCup);
  }

  private endCup() {
    // May be called with no cup there, as happens on each refresh during a contest.
    this.cup?.release();
    this.cup = null;
  }
}
