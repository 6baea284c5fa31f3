import { BaseController } from '../../framework/event/BaseController';
import { Vopen } from '../../framework/view/ViewMgr';

/** What the operator tells besides the game. */
export class YYActsCtrl extends BaseController<undefined> {
  constructor() {
    super(undefined);
  }

  /** What is new in this version. */
  sendGetUpdateNotice(): void {
    this.send(2706, undefined, (notice) => Vopen('UpdateNoticeView', notice));
  }
}
