import { BaseController } from '../../framework/event/BaseController';
import { HeroWeeksModel } from './HeroWeeksModel';

/** Asks for the hero of the weeks. */
export class HeroWeeksCtrl extends BaseController<HeroWeeksModel> {
  constructor() {
    super(HeroWeeksModel.ins());
    this.listen(4737, (info) => void this.model.postInfo(info));
  }

  sendUI(): void {
    this.send(4735, {}, (info) => void this.model.postInfo(info));
  }

  /** Takes what a goal brings. */
  sendTake(gird_no: number): void {
    this.send(4736, { gird_no }, (info) => void this.model.postInfo(info));
  }
}
