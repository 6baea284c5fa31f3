import { BaseController } from '../../framework/event/BaseController';
import { Log } from '../../framework/util/Log';
import { Vopen } from '../../framework/view/ViewMgr';
import { YYActsModel } from './YYActsModel';

/** What the operator tells besides the game. */
export class YYActsCtrl extends BaseController<YYActsModel> {
  constructor() {
    super(YYActsModel.ins());
    const { model } = this;
    this.listen(1691, (record) => {
      Log.trace('offRebate', record);
      model.postOffRebateUpdate(record);
    });
    this.listen(1843, (taken) => model.onGetChannelActReward(taken));
    this.listen(1991, (push) => model.onSingleRecharge(push));
    model.observe(model.postGetUpdateNotice, (notice) => Vopen('UpdateNoticeView', notice));
  }

  /** Takes what there is for following the channel (1) or for sharing the game (2). */
  getChannelActReward(kind: number): void {
    this.send(1842, { kind }, (taken) => this.model.onGetChannelActReward(taken));
  }

  /** What is new in this version. */
  sendGetUpdateNotice(): void {
    this.send(2706, undefined, (notice) => this.model.postGetUpdateNotice(notice));
  }
}
