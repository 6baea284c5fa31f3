/*
 * Keeps the server's last divination record for the views; they redraw on its posts.
 */
import type { divination } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** Divination: how far the player is on the way of the week. */
export class DivinationModel extends BaseModel {
  dMainInfo: divination.S2c_divination_ui | undefined;

  @post
  postUpdateMainInfo(info?: divination.S2c_divination_ui): void {
    if (info) this.dMainInfo = info;
  }

  /**
   * Only these two fields are overwritten, so free, end_time and log stay as the last full record
   * had them.
   */
  @post
  postUpdateProReward({ progress_value, pinfo }: divination.S2c_divination_reward): void {
    if (this.dMainInfo) Object.assign(this.dMainInfo, { progress_value, pinfo });
  }

  @post
  postUpdateLog(log: readonly string[]): readonly string[] {
    return log;
  }
}
