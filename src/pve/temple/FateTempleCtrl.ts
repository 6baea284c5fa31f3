/*
 * Sends the request to open boxes of a temple, with a copy of the readonly ids, and hands the
 * answer to the model, which dispatches it.
 */
import { BaseController } from '../../framework/event/BaseController';
import { FateTempleModel } from './FateTempleModel';

/** Opens what was won in the fate temples. */
export class FateTempleCtrl extends BaseController<FateTempleModel> {
  constructor() {
    super(FateTempleModel.ins());
  }

  sendOpenBoxsMsg(temple: number, ids: readonly number[]): void {
    this.send(1115, { temple, ids: [...ids] }, (opened) => this.model.boxesOpened(opened));
  }
}
