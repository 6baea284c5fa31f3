/*
 * Sends 3102 to ask whether the assist place is open and 3103 to open it; either answer goes into
 * the model through setUnlocked.
 */
import { BaseController } from '../../framework/event/BaseController';
import { AssistFightModel } from '../AssistFightModel';

/** Opens the place for an assist. */
export class AssistFightCtrl extends BaseController<AssistFightModel> {
  constructor() {
    super(AssistFightModel.ins());
  }

  /** Is it open? */
  sendMainUI(): void {
    this.send(3102, {}, ({ open }) => this.model.setUnlocked(!!open));
  }

  sendUnlock(): void {
    this.send(3103, {}, ({ open }) => this.model.setUnlocked(!!open));
  }
}
