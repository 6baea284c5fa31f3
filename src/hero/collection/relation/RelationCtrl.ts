/*
 * Ties the shared RelationModel to a controller that adds nothing to its base.
 */
import { BaseController } from '../../../framework/event/BaseController';
import { RelationModel } from './RelationModel';

export class RelationCtrl extends BaseController<RelationModel> {
  constructor() {
    super(RelationModel.ins());
  }
}
