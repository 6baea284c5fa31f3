import type { sent } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import type { ConfirmOptions } from '../../ui/dialog/ConfirmOptions';
import { TipsHelper } from '../../ui/dialog/TipsHelper';
import { RewardModel } from '../../ui/reward/RewardModel';
import { InvestType } from './InvestHelp';
import { PassinvestModel } from './PassinvestModel';

const CAN_TAKE = 1;
/** The day on which the player was last told that his gift waits. */
const TOLD_TODAY = 11109;
const YES = 1;

/** Investments: asks how they stand, and takes what both funds bring together. What one of them brings are tasks. */
export class PassinvestCtrl extends BaseController<PassinvestModel> {
  constructor() {
    super(PassinvestModel.ins());
    this.listen(4327, ({ record }) => this.model.setRecord(record));
  }

  requestAllInvest(): void {
    this.send(4325, {}, ({ records }) => this.model.setAll(records));
  }

  passInvestGetAct(type: number): void {
    this.send(4326, { invest_type: type }, ({ record }) => this.model.setRecord(record));
  }

  sendGetFundReachReaward(): void {
    this.send(4328, {}, (body) => this.taken(body));
  }

  reqGetDailyReward(): void {
    this.send(4329, {}, (body) => this.taken(body));
  }

  /** After the login, once a day: a player who owns both funds and has not taken the gift for it hears of it. */
  fundReachDialog(): void {
    if (!ActivateUtils.checkIsOpen(Func.INVEST) || TipsHelper.getDaySetting(TOLD_TODAY)) return;
    this.send(4326, { invest_type: InvestType.REACH }, ({ record }) => {
      this.model.setRecord(record);
      if (record?.is_get !== CAN_TAKE) return;
      TipsHelper.setDaySetting(TOLD_TODAY);
      const options: ConfirmOptions = {
        content: '您已解锁全部基金，额外奖励可以领取了。\n现在前往领取吗？',
        cbFun: (button) => void (button === YES && Vmgr.jump2ViewById(Func.INVEST)),
      };
      WinPushMgr.addWin({ view: 'ConfirmWin', param: [options], doViews: ['AirShipView'] });
    });
  }

  private taken({ record, rinfo }: sent.invest.S2c_Reach) {
    this.model.getFundReachReawardCB(record);
    RewardModel.ins().showRewardInfo(rinfo);
  }
}
