import type { bravefight } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** The trial of the brave: how far the player has come, and who has dealt most damage. */
export class BraveFightModel extends BaseModel {
  uiInfo: bravefight.S2c_bravefight_info | undefined;

  @post
  postUIInfo(info: bravefight.S2c_bravefight_info): void {
    this.uiInfo = info;
  }
}
