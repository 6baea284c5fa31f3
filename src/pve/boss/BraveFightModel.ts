import type { bravefight } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { utilHooks } from '../../framework/util/utilHooks';

/** The trial of the brave: how far the player has come, and who has dealt most damage. */
export class BraveFightModel extends BaseModel {
  uiInfo: bravefight.S2c_bravefight_info | undefined;
  /** When this one ends. */
  end = 0;

  @post
  postUIInfo(info: bravefight.S2c_bravefight_info): void {
    this.uiInfo = info;
    this.end = utilHooks.serverTime() + info.left_time;
  }
}
