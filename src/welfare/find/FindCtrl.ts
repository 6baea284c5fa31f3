import { BaseController } from '../../framework/event/BaseController';
import { FindModel } from './FindModel';

/** Takes back what was missed. */
export class FindCtrl extends BaseController<FindModel> {
  constructor() {
    super(FindModel.ins());
    this.listen(4374, (info) => this.model.updateAct(info));
  }

  sendGetMainInfo(): void {
    this.send(4372, {}, (info) => this.model.updateAct(info));
  }

  /** A part for nothing, or all of it for diamonds. */
  sendGetReward(id: number, whole: boolean, count?: number): void {
    this.send(4373, { id, whole: whole ? 1 : 0, count }, (info) => this.model.getActReward(info));
  }
}
