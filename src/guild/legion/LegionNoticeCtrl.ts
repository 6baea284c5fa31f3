import { BaseController } from '../../framework/event/BaseController';
import { LegionNoticeModel } from './LegionNoticeModel';

/** Hears what is announced to the legions. */
export class LegionNoticeCtrl extends BaseController<LegionNoticeModel> {
  constructor() {
    super(LegionNoticeModel.ins());
    this.listen(1970, ({ stime }) => this.model.changeTime(stime));
  }
}
