import { BaseController } from '../../framework/event/BaseController';
import { ArenaPreviewModel } from './ArenaPreviewModel';

/** Asks which events between players run or come soon. */
export class ArenaPreviewCtrl extends BaseController<ArenaPreviewModel> {
  constructor() {
    super(ArenaPreviewModel.ins());
  }

  reqArenaPrevInfos(): void {
    this.send(4830, {}, (previews) => this.model.onUpdArenaPreview(previews));
  }
}
