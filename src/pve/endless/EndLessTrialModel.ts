import type { endlessfight } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { post } from '../../framework/event/marks';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { Toast } from '../../ui/toast/Toast';
import { EndLessCommonModel } from './EndLessCommonModel';

const TRIAL = 23;
/** Whose reward is shown when all are taken, or nothing is known. */
const FIRST_REWARD = 5;

/** The endless trial: how far the player is, and which buffs he likes. */
export class EndLessTrialModel extends EndLessCommonModel<endlessfight.S2c_get_info> {
  /** To be fought next. */
  step = 0;
  /** The buff that a line-up screen has chosen last by itself. */
  selectBuff = 0;
  private best = 0;

  /** The furthest step ever: it only rises. */
  get maxStep(): number {
    return this.best;
  }
  set maxStep(step: number) {
    if (step > this.best) this.best = step;
  }

  @post
  viewInfo(info: Partial<endlessfight.S2c_get_info>) {
    this.allInfo = info;
    if (info.curStep) this.step = this.maxStep = info.curStep;
    this.dispatch('VIEW_INFO');
  }

  fightOver({ round, curStep, lastStep, maxStep }: Partial<endlessfight.S2c_stop_fight>): void {
    const { allInfo } = this;
    if (round) allInfo.round = round;
    if (curStep) this.step = allInfo.curStep = curStep;
    if (lastStep) allInfo.lastStep = lastStep;
    if (maxStep) this.maxStep = allInfo.maxStep = maxStep;
    this.dispatch('FIGHT_OVER_INFO');
  }

  // Rewards

  /** The step whose reward the page shows. */
  get shownRewardStep(): number {
    return this.allInfo.rewardStep || FIRST_REWARD;
  }

  /** The first thing of the next reward for a first win. */
  getfirReward(): PropItemInfo | undefined {
    return PropType.getRewardList(Conf.EndlessFightStepCnf[this.shownRewardStep]?.RewardBig ?? 0)[0];
  }

  firstReward({ rewardStep, takedReward }: Partial<endlessfight.S2c_get_reward>): void {
    if (rewardStep !== undefined) this.allInfo.rewardStep = rewardStep;
    if (takedReward) this.allInfo.takedReward = takedReward;
    this.dispatch('FIRST_REW_INFO');
    if (FightCtrl.ins().getFightViewByType(TRIAL)) Toast.popTip(Lang.ENDLESS_REWARD_MSG);
  }

  /** Can the next reward for a first win be taken? */
  get hasFirstReward(): boolean {
    const { rewardStep = 0, maxStep = 0 } = this.allInfo;
    return rewardStep > 0 && maxStep >= rewardStep;
  }

  rankInfo(reply: Partial<endlessfight.S2c_rank>): void {
    if (reply.myRank) this.allInfo.myRank = reply.myRank;
    this.dispatch('RANK_INFO', reply);
  }

  @post
  postSweep({ sweeps }: endlessfight.S2c_sweep) {
    this.allInfo.sweeps = sweeps;
  }

  // Buffs that are chosen by themselves

  get autoBuffOrder(): number[] {
    const { autoBuffOrder } = this.allInfo;
    return autoBuffOrder?.length ? autoBuffOrder : Object.values(Conf.EndlessFightBuffCnf).map(({ BuffSkill }) => BuffSkill);
  }

  @post
  endlessFightSetAuto({ autoSatus }: endlessfight.S2c_set_auto) {
    this.allInfo.autoSatus = autoSatus;
    Toast.popTip(Lang.ENDLESS_TIPS_1[autoSatus]!);
  }

  @post
  endlessFightSetAutoBuffOrder({ autoBuffOrder }: Partial<endlessfight.S2c_set_auto_buff_order>) {
    this.endExchange();
    this.allInfo.autoBuffOrder = autoBuffOrder ?? [];
  }
}
