import { BaseController } from '../../framework/event/BaseController';
import { BecomeStrongerModel } from './BecomeStrongerModel';

/** It asks the server nothing: what makes heroes stronger is done elsewhere. */
export class BecomeStrongerCtrl extends BaseController<BecomeStrongerModel> {
  constructor() {
    super(BecomeStrongerModel.ins());
  }
}
