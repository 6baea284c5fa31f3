import type { canon } from '../../../../build/types/messages';
import { BaseController } from '../../../framework/event/BaseController';
import { post } from '../../../framework/event/marks';
import { MagicCanonModel } from './MagicCanonModel';

/** Chooses the skills of canons, and tells what becomes of them. */
export class MagicCanonCtrl extends BaseController<MagicCanonModel> {
  constructor() {
    super(MagicCanonModel.ins());
  }

  empower(hero_id: number, magic_pos: number, skill_index: number): void {
    this.send(3650, { hero_id, magic_pos, skill_index }, (choice) => {
      this.model.setChoice(choice);
      this.changeSkillCallBack(choice);
    });
  }

  /** Another skill was chosen for a place. */
  @post
  changeSkillCallBack(choice: canon.S2c_Empower) {
    return choice;
  }

  /** A skill was activated. */
  @post
  actCallBack<T>(reply: T) {
    return reply;
  }
}
