import { BaseController } from '../../../framework/event/BaseController';
import { post } from '../../../framework/event/marks';
import { MagicCanonModel } from './MagicCanonModel';

/** Tells what becomes of the canons of heroes. */
export class MagicCanonCtrl extends BaseController<MagicCanonModel> {
  constructor() {
    super(MagicCanonModel.ins());
  }

  /** Another skill was chosen for a place. */
  @post
  changeSkillCallBack(choice: { skill_index: number; magic_pos: number }) {
    return choice;
  }

  /** A skill was activated. */
  @post
  actCallBack<T>(reply: T) {
    return reply;
  }
}
