import type { sent } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Lang } from '../../framework/config/Lang';
import { Toast } from '../../ui/toast/Toast';
import { LegionWarModel } from './LegionWarModel';

/** The questions of the legion war. Who may set its teams, and when, is judged by the server. */
export class LegionWarCtrl extends BaseController<LegionWarModel> {
  constructor() {
    super(LegionWarModel.ins());
  }

  sendMainUi(): void {
    this.send(4203, {}, (info) => this.model.setMainUi(info));
  }

  sendSetTeams(more_foramtion: sent.role.Formation[], saved: () => void): void {
    this.send(4204, { more_foramtion }, (info) => {
      this.model.setMainUi(info);
      Toast.popTip(Lang.ARRAYSAVESUCCESS);
      saved();
    });
  }
}
