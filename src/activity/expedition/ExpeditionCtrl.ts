import type { battle, godadventure } from '../../../build/types/messages';
import { arrived } from '../../battle/flow/arrived';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { StepFinish } from '../../pve/endless/StepFinish';
import { RewardHelp } from '../../records/RewardHelp';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActivityCtrl } from '../theme/ThemeActivityCtrl';
import { type ExpeditionInfo, ExpeditionModel } from './ExpeditionModel';

const EXPEDITION = 92;

/** Asks for the expedition of the event: its battles, its rewards, and who helps whom. */
export class ExpeditionCtrl extends BaseController<ExpeditionModel> {
  constructor() {
    super(ExpeditionModel.ins());
    this.listen(1773, this.onSettle);
  }

  private get tab() {
    return { themeact_no: this.model.themeId, tab_no: this.model.tabId };
  }

  /** How everything stands now comes like any data of a tab. */
  private readonly renew = (info: ExpeditionInfo) => ThemeActivityCtrl.ins().onThemeViewBack(info);

  sendUI(): void {
    if (this.model.tabId) this.send(1757, this.tab, this.renew);
  }

  // Rewards

  sendGetDaliyReward(): void {
    this.send(1759, this.tab, this.renew);
  }

  /** `type` says where he takes it. */
  sendGetStepReward(step: number, type: number): void {
    this.send(1762, { ...this.tab, step, type }, this.renew);
  }

  sendRank(): void {
    this.send(1766, this.tab, (ranks) => this.model.updateRankData(ranks));
  }

  sendRankReward(): void {
    this.send(1767, this.tab, (rewards) => this.model.updateRankRewardData(rewards));
  }

  // Who helps whom

  /** Who stands by the player, and who waits to. */
  sendActPos(): void {
    this.send(1768, this.tab, (body) => void this.model.updateActPosData(body));
  }

  /** Somebody who has agreed takes his place. */
  sendActive(uid: number): void {
    this.send(1764, { ...this.tab, uid }, (body) => void this.model.updateActPosData(body));
  }

  sendHelpUI(): void {
    this.send(1760, this.tab, (body) => void this.model.updateReqHelpData(body));
  }

  /** Asks somebody for help; 0 hires one who comes at once. */
  sendHelp(uid: number): void {
    this.send(1763, { ...this.tab, uid }, (body) => void this.model.updateReqHelpData(body));
  }

  sendApplyUI(): void {
    this.send(1761, this.tab, (body) => this.model.updateHelpApplyData(body));
  }

  /** The player has seen who asks him. */
  sendApplySeen(): void {
    if (this.model.tabId) this.send(1779, this.tab, (body) => this.model.updateHelpApplyData(body));
  }

  sendAggreHelp(uid: number): void {
    this.send(4715, { ...this.tab, uid }, (body) => {
      Toast.popTip(Lang.EXPEDITION_HELPED);
      this.model.updateHelpApplyData(body);
    });
  }

  // The battles

  /** A run that nobody fights any more, as after a lost line, is brought to its end. */
  sendGetFightStatus(): void {
    this.send(1774, this.tab, ({ is_fighting }) => {
      if (is_fighting && !FightCtrl.ins().getFightViewByType(EXPEDITION)) this.sendStopFight();
    });
  }

  /** The first wave of a run, or the next one in the view of the last. */
  sendConfirmFight(owarlist: readonly battle.unit[], _queenId?: number, assist_id?: number): void {
    const body = { ...this.tab, owarlist: [...owarlist], ...(assist_id && { assist_id }) };
    this.send(1770, body, (start) => this.begin(arrived(start)), (code) => this.refused(code));
  }

  private begin(start: battle.S2c_start) {
    const { model } = this;
    model.updateFightData({ curStep: start.adventure?.step ?? 1, sumStep: model.sumStep });
    if (Vmgr.getView('ExpeditionFightView')) model.endlessRestart = start;
    else Vopen('ExpeditionFightView', start);
    Vclose('ExpeditionArrayView');
  }

  sendFinishFight(fid: string, result: number, checked: StepFinish, assistReplace?: number): void {
    const body = { fid, result, ...checked, ...(assistReplace && { assistReplace }) };
    this.send(1771, body, (reply) => {
      this.model.updateFightData(reply);
      this.model.endlessResult = reply;
    }, (code) => this.refused(code));
  }

  /** No view waits for a battle that does not come, nor a line-up for an event that is over. What was won until then counts. */
  private refused(code: number) {
    Toast.popError(code);
    if (!this.model.tabId) Vclose('ExpeditionArrayView');
    if (!Vmgr.getView('ExpeditionFightView')) return;
    this.model.refuseRun();
    this.sendStopFight();
  }

  sendStopFight(): void {
    if (this.model.tabId) this.send(1772, this.tab, () => this.sendUI());
  }

  /** The run is over: what it has brought. */
  private onSettle({ step, sum_step, rank, rinfo }: godadventure.S2c_settle_reward) {
    const far = step ? StringUtils.format(Lang.EXPEDITION_REACHED, step) : Lang.EXPEDITION_REACHED_NONE;
    Vopen('EndlessRewardView', {
      rewards: RewardHelp.allRewardInfo(rinfo), imgTitle: 'img_js_jiesuan_yuanzheng_ysz_png',
      otherInfo: { formatDesc: far + StringUtils.format(Lang.EXPEDITION_SETTLE, sum_step, rank || Lang.NOT_LISTED) },
    });
  }
}
