import type { legionwar, sent } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { LegionLightWarModel } from './LegionLightWarModel';

/** The questions of the battlefield of the servers. */
export class LegionLightWarCtrl extends BaseController<LegionLightWarModel> {
  constructor() {
    super(LegionLightWarModel.ins());
    this.listen(4207, (info) => this.entrance(info));
  }

  /** When the ships leave nobody can be challenged any more. */
  private entrance(info: legionwar.S2c_entrance) {
    this.model.setEntrance(info);
    if (info.end_time) return;
    if (Vmgr.getView('LegionLightWarMainView')) this.sendShips();
    if (Vmgr.getView('LegionLightWarArrayView')?.isChallenge) Vclose('LegionLightWarArrayView');
  }

  sendShips(): void {
    this.send(4205, {}, (info) => this.model.setInfo(info));
  }

  /** The battles arrive by themselves. */
  sendChallenge(shipId: number, equipId: number, more_foramtion: sent.role.Formation[]): void {
    this.send(4206, { shipId, equipId, more_foramtion }, (info) => {
      this.model.setInfo(info);
      Vclose('LegionLightWarArrayView');
    }, (code) => {
      Toast.popError(code);
      // Others may have sunk it meanwhile.
      this.sendShips();
    });
  }
}
