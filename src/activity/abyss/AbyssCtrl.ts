import { BaseController } from '../../framework/event/BaseController';
import { AbyssModel } from './AbyssModel';

/** Asks for what the abyss has in store. */
export class AbyssCtrl extends BaseController<AbyssModel> {
  constructor() {
    super(AbyssModel.ins());
  }

  /** The chest of a chapter that opens with so many stars. */
  sendChest(themeact_no: number, tab_no: number, chapter_no: number, stars: number): void {
    this.send(4760, { themeact_no, tab_no, chapter_no, stars }, (info) => void (this.model.mainUISuc = info));
  }
}
