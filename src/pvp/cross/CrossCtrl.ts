import { BaseController } from '../../framework/event/BaseController';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { CrossModel } from './CrossModel';

/** The kinds of modes across servers. */
export const crossTypes: readonly number[] = [1, 2, 3, 4, 5];

/** Asks which servers play with each other. */
export class CrossCtrl extends BaseController<CrossModel> {
  constructor() {
    super(CrossModel.ins());
  }

  /** The player wants to see them. */
  openView(): void {
    this.send(4831, { act_type: [...crossTypes] }, (reply) => Vopen('CrossView', reply));
  }

  /** An open window takes the answer; none opens for it. */
  sendUiMsg(types: readonly number[]): void {
    this.send(4831, { act_type: [...types] }, (reply) => Vmgr.getView('CrossView') && this.model.postUi(reply));
  }
}
