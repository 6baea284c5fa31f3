/*
 * Sends the numbered requests of the rune spirits and hands the replies to methods of the model,
 * which the views observe instead of waiting for an answer themselves. Pushes that come without a
 * request are registered in the constructor. A skipped battle is split in two: sendSkipFight
 * expects no reply, and the outcome arrives later as a push.
 */
import type { rune_spirit_fight, sent } from '../../../build/types/messages';
import { WON } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { RuneSpiritModel } from './RuneSpiritModel';

type Place = rune_spirit_fight.C2s_choose_pass;

/** Asks for the rune spirits. Their battles begin by `FightCtrl`, unless they are skipped. */
export class RuneSpiritCtrl extends BaseController<RuneSpiritModel> {
  constructor() {
    super(RuneSpiritModel.ins());
    this.listen(2675, (push) => this.model.postUpdateTime(push));
    this.listen(2686, (push) => this.model.postUpdateRp(push));
    // Unlike the other two pushes this one stays in the controller, because it leads to tips, a
    // reward window and a reload rather than to a change of the model.
    this.listen(2687, (push) => this.showSkipped(push));
  }

  // Difficulties

  /** The guide asks how far the player has come. */
  sendGuideSkipNeedData(): void {
    // While the feature is locked nothing is sent, so the guide gets no new data from this call.
    if (ActivateUtils.checkIsOpen(Func.RUNE_SPIRITS)) this.sendMainUI();
  }

  sendMainUI(): void {
    this.send(2674, {}, this.showMain);
  }

  sendLookAt(diff_no: number): void {
    this.send(2669, { diff_no }, this.showMain);
  }

  sendBegin(diff_no: number): void {
    this.send(2671, { diff_no }, this.showMain);
  }

  /**
   * An arrow function held in a field keeps its `this` when it is passed on as a callback. Looking
   * at a difficulty, beginning one and loading the main screen all end here, so the three replies
   * update the same record.
   */
  private readonly showMain = (reply: Partial<rune_spirit_fight.S2c_diff_ui>) => this.model.postUpdateMainUI(reply);

  sendPowerCal(): void {
    this.send(2683, {}, (reply) => this.model.postUpdatePowerCal(reply));
  }

  // Chapters

  sendChooseChap(diff_no: number, chap_no: number): void {
    this.send(2685, { diff_no, chap_no }, (reply) => {
      // The reply carries the rule and the passes. The rule is posted first, so what observes the
      // passes runs after the chapter's rule has been handed over.
      this.model.postUpdateRule(reply.rule);
      this.model.postUpdatePassUI(reply);
    });
  }

  sendRefreshRule(diff_no: number, chap_no: number): void {
    this.send(2684, { diff_no, chap_no }, (reply) => this.model.postUpdateRule(reply));
  }

  // Skipped battles

  /** It changes with each call; the answer says how it is now. */
  sendCheckSkipBox(_isOn: number): void {
    this.send(2681, {}, (reply) => this.model.onSetSkipStatus(reply));
  }

  sendGetFormation(diffNo: number, chapNo: number, no: number): void {
    // The request names no place, so the closure keeps the difficulty, chapter and pass and gives
    // them to the model together with the reply.
    this.send(2679, {}, (reply) => this.model.onGetFormation(reply, { diffNo, chapNo, no }));
  }

  sendSkipFight(body: sent.rune_spirit_fight.C2s_skip_battle): void {
    this.send(2680, body);
  }

  private showSkipped({ result, rinfo }: rune_spirit_fight.S2c_skip_battle_finish) {
    // A lost battle gives a tip, a won one shows its rewards, and a win without rewards shows
    // nothing.
    if (result !== WON) Toast.popTip(Lang.RUNE_SPIRIT_LOST);
    else if (rinfo?.length) RewardModel.ins().showRewardInfo(rinfo);
    // Runs after a win and after a loss, and loads passes and daily rewards again if the chapter
    // is open.
    Vmgr.getView('RuneSpiritLevelView')?.ask();
  }

  // Rewards

  sendGetDayRewardUI(diff_no: number): void {
    this.send(2676, { diff_no }, (reply) => this.model.postUpdateRewardUI(reply));
  }

  sendGetDayReward(plist: readonly Place[], isLast: number): void {
    // The list is copied, since the caller's is read-only. The reply goes to the same model method
    // as the one for loading, so open reward views redraw after a claim.
    this.send(2672, { plist: [...plist], isLast }, (reply) => this.model.postUpdateRewardUI(reply));
  }

  sendUnlockDayReward(diff_no: number): void {
    this.send(2678, { diff_no }, (reply) => this.model.postUnlockDayReward(reply));
  }

  sendFirstReward(diff_no: number): void {
    this.send(2682, { diff_no }, (reply) => this.model.postShowFirstReward(reply));
  }

  sendBoxes(): void {
    this.send(2670, {}, (reply) => this.model.postUpdateBoxReward(reply));
  }

  sendTakeBox(diff_no: number, chap_no: number): void {
    // As with the daily rewards, claiming a box and loading the boxes end in one model method.
    this.send(2673, { diff_no, chap_no }, (reply) => this.model.postUpdateBoxReward(reply));
  }
}
