/*
 * Sends the trial's requests and passes the replies on, mostly to EndLessTrialModel, whose methods
 * store them and tell the views. Battle starts take a path of their own: both ways of starting go
 * through confirm, which acts on the views only once the server has answered. Two messages that
 * come unasked, 839 and 2296, are listened for from construction on.
 */
import type { battle, endlessfight } from '../../../build/types/messages';
import { arrived } from '../../battle/flow/arrived';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { Toast } from '../../ui/toast/Toast';
import type { StepFinish } from './StepFinish';
import { EndLessTrialModel } from './EndLessTrialModel';
import { InformationInfo } from '../../social/information/InformationInfo';

/** Asks for the endless trial: its battles, its rewards, and the heroes of friends. */
export class EndLessTrialCtrl extends BaseController<EndLessTrialModel> {
  constructor() {
    super(EndLessTrialModel.ins());
    this.listen(839, this.onSettleReward);
    this.listen(2296, ({ maxStep }) => this.onSetMaxStep(maxStep));
  }

  /**
   * The reply replaces the model's allInfo as a whole, whereas the replies to smaller requests
   * change single fields in it.
   */
  reqEndlessInfo(): void {
    this.send(822, {}, (info) => this.model.viewInfo(info));
  }

  reqFirRward(step: number): void {
    this.send(821, { step }, (reply) => this.model.firstReward(reply));
  }

  /**
   * The model keeps only myRank of the reply; the list itself travels with the RANK_INFO event.
   */
  reqRankList(cursor: number, count: number): void {
    this.send(818, { cursor, count }, (reply) => this.model.rankInfo(reply));
  }

  sendSweep(): void {
    this.send(1417, {}, (reply) => this.model.postSweep(reply));
  }

  // The battles

  /** The first battle of a run. */
  requestEndlessFight(buff: number, owarlist: readonly battle.unit[], queenId?: number): void {
    this.confirm(buff, owarlist, queenId, (start) => {
      // One that still shows a run goes on with this one.
      if (Vmgr.getView('EndlessFightView')) this.model.endlessRestart = start;
      else Vopen('EndlessFightView', start);
      Vclose('EndLessTrialBuffView');
      Vclose('ArrayEndlessTrailView');
    });
  }

  /** The next one, in the view of the last. */
  restartEndlessFight(buff: number, owarlist: readonly battle.unit[], queenId?: number): void {
    // Nothing is opened here: the start is only put into the model, so a battle view must already
    // be there to pick it up.
    this.confirm(buff, owarlist, queenId, (start) => {
      Vclose('EndLessTrialBuffView');
      this.model.endlessRestart = start;
    });
  }

  /** Refused, no window waits for a battle that does not come. */
  private confirm(
    buff: number, owarlist: readonly battle.unit[], queenId: number | undefined, begin: (start: battle.S2c_start) => void,
  ) {
    const { assist_id } = this.model;
    // A queenId or assist_id of 0 or undefined is left out of the message altogether, but a buff
    // of 0 is sent, since it means that none was chosen. The line-up is copied because the message
    // wants an array that may be changed.
    const body = { buff, owarlist: [...owarlist], ...(queenId && { queenId }), ...(assist_id && { assist_id }) };
    // begin runs only on success. On refusal the run is dropped from the model and the info is
    // asked for again, so that the page shows the server's state.
    this.send(829, body, (start) => begin(arrived(start)), (code) => {
      Toast.popError(code);
      Vclose('EndLessTrialBuffView');
      this.model.refuseRun();
      this.reqEndlessInfo();
    });
  }

  /**
   * The fields of checked are spread after step, fid and result, so one of the same name would win
   * over them. An assistReplace of 0 is not sent.
   */
  requestEndlessFightFinish(step: number, fid: string, result: number, checked: StepFinish, assistReplace?: number): void {
    const body = { step, fid, result, ...checked, ...(assistReplace && { assistReplace }) };
    this.send(830, body, (reply) => (this.model.endlessResult = reply));
  }

  sendOverFight(): void {
    this.send(823, {}, (reply) => this.model.fightOver(reply));
  }

  private onSettleReward({ steps, maxStep, rinfo }: endlessfight.S2c_settle_reward) {
    // hasFirstReward compares this field with rewardStep: with a rewardStep of 30, a maxStep of 30
    // makes the reward ready to take.
    if (maxStep) this.model.allInfo.maxStep = maxStep;
    const formatDesc = StringUtils.format(Lang.ENDLESS_REWARD_POP_MSG, steps, maxStep);
    Vopen('EndlessRewardView', {
      rewards: RewardHelp.allRewardInfo(rinfo), otherInfo: { formatDesc }, imgTitle: 'img_js_jiesuan_wujingshilian_ysz_png',
    });
  }

  private onSetMaxStep(step: number) {
    // The setter ignores a step that is not higher: after 40, a message with 38 changes nothing.
    this.model.maxStep = step;
  }

  // Heroes of friends

  sendChangeHero(heroId: number): void {
    this.send(820, { heroId }, (reply) => this.model.changeSupHero(reply));
  }

  reqFriHero(cursor: number, count: number): void {
    this.send(817, { cursor, count }, (reply) => this.model.friendHero(reply));
  }

  /**
   * A hero is named by owner and heroId together, as he belongs to a friend and not to the player.
   */
  sendChooseFriHero(owner: number, heroId: number): void {
    this.send(824, { owner, heroId }, (reply) => this.model.chooseFridHero(reply));
  }

  lookFriHeroInfo(owner: number, heroId: number): void {
    this.send(833, { owner, heroId }, (reply) => InformationInfo.lookOtherHeroData(reply));
  }

  // Buffs that are chosen by themselves

  endlessFightSetAutoReq(autoSatus: number): void {
    this.send(2430, { autoSatus }, (reply) => this.model.endlessFightSetAuto(reply));
  }

  /**
   * After an empty order the model's autoBuffOrder gives the order of the buff table instead.
   */
  endlessFightSetAutoBuffOrderReq(autoBuffOrder: readonly number[]): void {
    this.send(2431, { autoBuffOrder: [...autoBuffOrder] }, (reply) => this.model.endlessFightSetAutoBuffOrder(reply));
  }
}
