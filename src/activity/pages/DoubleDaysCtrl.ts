/*
 * Hands the days that arrive as message 4650 to the helper's setDays.
 */
import { BaseController } from '../../framework/event/BaseController';
import { BackHelper } from './BackHelper';

export class DoubleDaysCtrl extends BaseController<BackHelper> {
  constructor() {
    super(BackHelper.ins());
    this.listen(4650, (days) => this.model.setDays(days));
  }
}
