import { BaseController } from '../framework/event/BaseController';
import { post } from '../framework/event/marks';
import { MagicLinesModel } from './MagicLinesModel';

/** Would ask the server about the lines of magic wares. */
export class MagicLinesCtrl extends BaseController<MagicLinesModel> {
  constructor() {
    super(MagicLinesModel.ins());
  }

  @post postInfo() {}
  @post postUp() {}
  @post postTalent() {}
}
