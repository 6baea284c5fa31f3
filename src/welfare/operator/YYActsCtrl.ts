import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { AppVars } from '../../framework/util/AppVars';
import { Log } from '../../framework/util/Log';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { numberOf } from './settings';
import { YYActsModel } from './YYActsModel';

/** What the channel of the host rewards. */
export const ChannelReward = { FOLLOW: 1, SHARE: 2 } as const;

/** What the operator tells besides the game. */
export class YYActsCtrl extends BaseController<YYActsModel> {
  constructor() {
    super(YYActsModel.ins());
    const { model } = this;
    this.listen(1691, (record) => {
      Log.trace('offRebate', record);
      model.postOffRebateUpdate(record);
      this.awaitRebate();
    });
    this.listen(1843, (taken) => model.onGetChannelActReward(taken));
    this.listen(1991, (push) => model.onSingleRecharge(push));
    GameSceneModel.ins().onEv('SERVER_OPEN_DAY_SUC', this.rebateTurns, this);
    model.observe(model.postGetUpdateNotice, (notice) => Vopen('UpdateNoticeView', notice));
  }

  /** Takes what there is for following the channel (1) or for sharing the game (2). */
  getChannelActReward(kind: number): void {
    this.send(1842, { kind }, (taken) => this.model.onGetChannelActReward(taken));
  }

  override destroy(): void {
    super.destroy();
    GameSceneModel.ins().removeAll(this);
    TimerMgr.ins().removeAll(this);
  }

  /** What is new in this version. */
  sendGetUpdateNotice(): void {
    this.send(2706, undefined, (notice) => this.model.postGetUpdateNotice(notice));
  }

  /** The main screen looks again when the event for players who have bought much begins, and when it ends. */
  private awaitRebate() {
    const { openTime, closeTime } = AppVars.offRebateData ?? {}, now = GameSceneModel.ins().serverTime;
    const next = [openTime, closeTime].map(numberOf).find((at) => at > now);
    TimerMgr.ins().remove(this.rebateTurns, this);
    if (next) TimerMgr.ins().delayTimer((next - now) * 1000, this.rebateTurns, this);
  }

  private rebateTurns() {
    this.model.postOffRebateTimeUpdate();
    this.awaitRebate();
  }
}
