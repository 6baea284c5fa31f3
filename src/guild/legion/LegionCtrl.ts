/*
 * Sends the legion's requests and hands the answers on. Those to 4200 and 4201 replace the model's
 * info and raise its event; the one to 4202 can only queue a window.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { Func } from '../../gate/Func';
import { LegionModel } from './LegionModel';

/** The legion's questions to the server. */
export class LegionCtrl extends BaseController<LegionModel> {
  constructor() {
    super(LegionModel.ins());
  }

  sendInfo(): void {
    this.send(4200, {}, (info) => this.model.setInfo(info));
  }

  sendSetName(name: string): void {
    this.send(4201, { name }, (info) => this.model.setInfo(info));
  }

  /** Tells a member once that his guild has become a legion. */
  showJoinDialog(): void {
    if (!this.model.id || !ActivateUtils.checkIsOpen(Func.LEGION_BOSS)) return;
    this.send(4202, {}, ({ is_new }) => {
      // isDue reads the id afresh, so a player who has left the legion meanwhile has an id of 0
      // and is no longer due.
      if (is_new) WinPushMgr.addWin({ view: 'LegionJoinView', doViews: ['AirShipView'], isDue: () => !!this.model.id, isNews: true });
    });
  }
}
