/*
 * Hands what message 2440 brings to the model, which keeps it for whoever asks.
 */
import { BaseController } from '../../framework/event/BaseController';
import { FocusGiftModel } from './FocusGiftModel';

/** Hears whether followers get a gift. */
export class FocusGiftCtrl extends BaseController<FocusGiftModel> {
  constructor() {
    super(FocusGiftModel.ins());
    this.listen(2440, (msg) => this.model.focusgiftpush(msg));
  }
}
