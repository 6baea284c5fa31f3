/*
 * Takes message 2009 from the server and hands its `acts` to the model; a message without them
 * empties the list there.
 */
import type { feature_preview } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { NoticeModel } from './NoticeModel';

export class NoticeCtrl extends BaseController<NoticeModel> {
  constructor() {
    super(NoticeModel.ins());
    this.listen(2009, this.featurePreviewPush);
  }

  private featurePreviewPush({ acts }: feature_preview.S2c_MainUI) {
    this.model.setActs(acts);
  }
}
