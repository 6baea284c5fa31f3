/*
 * Keeps the server's last word on the gift and refreshes the icons whenever a new one comes.
 */
import type { focusgift } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { ActivateModel } from '../../gate/ActivateModel';

/** The gift for those who follow the game elsewhere. */
export class FocusGiftModel extends BaseModel {
  msg: Partial<focusgift.S2c_IsOpen> | undefined;

  focusgiftpush(msg: Partial<focusgift.S2c_IsOpen>): void {
    this.msg = msg;
    ActivateModel.ins().updateIcon();
  }

  /**
   * False before the first message, and also when openType is 0.
   */
  isShowFocusGift(): boolean {
    return !!this.msg?.openType;
  }
}
