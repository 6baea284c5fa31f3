import type { reback } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { ActivateModel } from '../../gate/ActivateModel';

/** What the player missed yesterday, and can take back today. */
export class FindModel extends BaseModel {
  mainData: { list: readonly reback.Missed[] } = { list: [] };

  /** Is there anything? Its icon is there just as long. */
  isOpen(): boolean {
    return this.mainData.list.length > 0;
  }

  @post
  updateAct(info: Partial<reback.S2c_reback_ui>): void {
    this.keep(info);
  }

  /** Some of it was taken. */
  @post
  getActReward(info: Partial<reback.S2c_reback_ui>): void {
    this.keep(info);
  }

  private keep({ list = [] }: Partial<reback.S2c_reback_ui>) {
    const wasOpen = this.isOpen();
    this.mainData = { list };
    if (wasOpen !== this.isOpen()) ActivateModel.ins().updateIcon();
  }
}
