import { BaseController } from '../../framework/event/BaseController';
import { InformationModel } from './InformationModel';

/** Asks what is known of other players. */
export class InformationCtrl extends BaseController<InformationModel> {
  constructor() {
    super(InformationModel.ins());
  }
}
