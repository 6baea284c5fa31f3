/*
 * Feeds the server's red-point messages into `RedPointModel` and lets `serverRedPoints` query and
 * refresh that model.
 */
import { BaseController } from '../framework/event/BaseController';
import { CtrlMgr } from '../framework/event/CtrlMgr';
import { serverRedPoints } from '../framework/view/Ties';
import { RedPointModel } from './RedPointModel';

/**
 * Looks up the model at each call, so that after a reset it reaches the current instance.
 */
const refresh = () => RedPointModel.ins().postServerRPUpdate();

/** Hears the server's red points. */
export class RedPointCtrl extends BaseController<RedPointModel> {
  constructor() {
    super(RedPointModel.ins());
    // This message carries one point and the next a list; `updateInfo` takes an array for both.
    this.listen(16, (info) => this.model.updateInfo([info]));
    this.listen(1783, ({ infos }) => this.model.updateInfo(infos));
    serverRedPoints.update = this.model.postServerRPUpdate;
    serverRedPoints.isOn = (number, isSystem) => this.model.getRPByNo(number, isSystem);
    CtrlMgr.afterReset.add(refresh);
  }

  /** The player has seen what it pointed to. */
  sendDelRPMsg(redtips_no: number): void {
    this.send(3150, { redtips_no });
  }
}
