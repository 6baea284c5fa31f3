/*
 * Fills the model with limited activities: an answer replaces the whole list, a pushed message
 * changes only those that it names. A missing list counts as empty.
 */
import { BaseController } from '../../framework/event/BaseController';
import { LimitActivateModel } from './LimitActivateModel';

/** Hears which limited activities run. */
export class LimitActivateCtrl extends BaseController<LimitActivateModel> {
  constructor() {
    super(LimitActivateModel.ins());
    this.listen(4301, ({ acts }) => this.model.change(acts ?? []));
  }

  requestAllLimitActInfo(): void {
    this.send(4300, {}, ({ acts }) => this.model.setAll(acts ?? []));
  }
}
