import type { limit_chongzhi } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Toast } from '../../ui/toast/Toast';
import { CumulRechargeModel, GoalState } from './CumulRechargeModel';

/** The small icon leads to the reward of the first day. */
const FIRST_DAY = 1;

/** Asks for the goals of days on which diamonds are bought, and takes their rewards. */
export class CumulRechargeCtrl extends BaseController<CumulRechargeModel> {
  constructor() {
    super(CumulRechargeModel.ins());
    this.model.rmb6Day = FIRST_DAY;
    this.listen(731, (push) => this.keep(push));
  }

  sentGetDailyMsg(): void {
    this.send(730, {}, (reply) => this.keep(reply));
  }

  sentGetDailyRewardMsg(day: number, quota: number): void {
    this.send(732, { day, quota }, (reply) => this.keep(reply), (code) => {
      Toast.popError(code);
      // It went with the tap.
      this.showIcon();
    });
  }

  private keep(body: Partial<limit_chongzhi.S2c_acc_get_info>) {
    this.model.dailyUI = body;
    this.showIcon();
  }

  private showIcon() {
    const { model } = this;
    const isLeft = Object.values(model.dailyTask).flat()
      .some(({ taskId, status }) => taskId === model.rmb6Day && status !== GoalState.TAKEN);
    if (isLeft !== model.rmb6IconShow) model.postChangeRmb6IconShow(isLeft);
  }
}
