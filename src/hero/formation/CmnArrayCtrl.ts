import { BaseController } from '../../framework/event/BaseController';
import { CmnArrayModel } from './CmnArrayModel';

/** Keeps the model of shared line-ups; the modes themselves ask the server. */
export class CmnArrayCtrl extends BaseController<CmnArrayModel> {
  constructor() {
    super(CmnArrayModel.ins());
  }
}
