/*
 * Shows the player's own match of the day, or a picture telling why there is none, with the ways
 * to replay, records, rewards and line-up. Adding the pane binds buttons and observers first and
 * then asks the server; the answer reaches refresh through the model. The same request is handed
 * to atTurns and to the stage countdown, so the pane can renew itself while it stays open.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { atTurns } from './atTurns';
import { SkyPeakCtrl } from './SkyPeakCtrl';
import { SkyPeakGameViewSkin } from './SkyPeakGameViewSkin';
import { SkyPeakHelper } from './SkyPeakHelper';
import { SkyPeakModel } from './SkyPeakModel';
import { SkyPeakVideoView } from './SkyPeakVideoView';
import { narrow } from './narrow';
import { showStage } from './showStage';

const LINEUP_RED = 23608;
const PLACES = 1;
const OWN = 1;

/** The player's own match of the contest. */
export class SkyPeakGameView extends BaseTabPane<typeof SkyPeakGameViewSkin> {
  static override skin: object = SkyPeakGameViewSkin;

  override onAdded(): void {
    const { btnVideo, btnReward, btnRecord, btnArray } = this.ui, { fightTypes } = SkyPeakHelper, model = SkyPeakModel.ins();
    // Reads the match at the time of the tap, since it may be missing now or replaced by a later
    // answer.
    this.addTouchEvent(btnVideo, () => model.gameInfo?.match && Vopen(SkyPeakVideoView, model.gameInfo.match, OWN));
    this.addTouchEvent(btnReward, () => Vopen('SkyPeakRewardView', PLACES));
    this.addTouchEvent(btnRecord, () => Vopen('SkyPeakRecordView'));
    this.addTouchEvent(btnArray, () => FightCtrl.ins().arrayGetMoreFormation(fightTypes, ATTACK, fightTypes[0]));
    narrow(btnRecord, btnReward, btnArray);
    this.observeServerRedPoint(btnArray, LINEUP_RED);
    this.observe(model.postStartGuessFight, (fight) => FightCtrl.ins().startSkyPeakFight(fight));
    this.refreshOn(this.refresh, model.postUpdateGame);
    const ask = () => SkyPeakCtrl.ins().sendGetGameInfo();
    atTurns(this, ask);
    ask();
  }

  private refresh() {
    const { gameInfo } = SkyPeakModel.ins(), { duel, labDate, labTime, labRank } = this.ui;
    // Nothing is drawn before the first answer has come.
    if (!gameInfo) return;
    const { day, stime, match, myTXRank, round = 0 } = gameInfo;
    // A contest day on which the player has no match also counts as notOpen.
    this.state = day && match ? 'game' : 'notOpen';
    // A rank of 0 means no place, and the words for not being listed stand in for the number.
    const place = Lang.SKYPEAK_RANK.trim() + (myTXRank || Lang.NOT_LISTED);
    // The round is named only on a contest day and from round 1 on; otherwise the place stands
    // alone.
    labRank.text = day && round ? `${Lang.SKYPEAK_STATE[round]}　${place}` : place;
    labDate.runs = TextFlow(showStage(labTime, day, stime, undefined, () => SkyPeakCtrl.ins().sendGetGameInfo()));
    if (!day || !match) return this.showNoMatch(day, myTXRank);
    const { left, right, results = [], fids = [] } = match;
    // Without results the key isLeftWin is left out altogether, so an undecided match is not shown
    // as lost by the left side. Likewise watch is passed only when there are battles to replay.
    duel.show({
      left, right, ...(results.length && { isLeftWin: SkyPeakHelper.hasLeftWon(results) }),
      ...(fids.length && { watch: () => FightCtrl.ins().startSkyPeakFight(SkyPeakHelper.replayOf(match)) }),
    });
  }

  /**
   * Tells three cases apart: no contest day, a qualified player without a match, and a player who
   * did not qualify.
   */
  private showNoMatch(day: number, rank: number) {
    const { imgNoMatch, labNoMatch } = this.ui;
    if (!day) imgNoMatch.source = 'img_liudaodianfeng_xcdfsswkq_ysz_png';
    else if (SkyPeakHelper.isQualified(rank)) imgNoMatch.source = 'img_liudaodianfeng_blbswks_ysz_png';
    else imgNoMatch.source = 'img_liudaodianfeng_bcdfsswrw_ysz_png';
    labNoMatch.text = StringUtils.format(Lang.SKYPEAK_JOIN_TIPS, Conf.ApexMatchCnf.PlayerCount);
  }
}
