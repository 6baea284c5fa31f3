import { BaseController } from '../framework/event/BaseController';
import { BagModel } from './BagModel';

/** Hears what comes into the bag and leaves it. */
export class BagCtrl extends BaseController<BagModel> {
  constructor() {
    super(BagModel.ins());
    this.listen(13, ({ iinfo = [] }) => this.model.setBagInfo(iinfo));
    this.listen(27, ({ iinfo }) => this.model.addItems([iinfo]));
    this.listen(1040, ({ iinfo = [] }) => this.model.addItems(iinfo));
    this.listen(17, ({ id }) => this.model.delItems([id]));
    this.listen(1039, ({ ids = [] }) => this.model.delItems(ids));
    this.listen(44, (change) => this.model.changeInt(change));
    this.listen(45, (change) => this.model.changeString(change));
    this.listen(975, ({ frameno, max_grid }) => (this.model.tabItNum[frameno] = max_grid));
  }
}
