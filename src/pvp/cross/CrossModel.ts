import type { contests } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** Tells which servers play with each other. */
export class CrossModel extends BaseModel {
  @post
  postUi(reply: Partial<contests.S2c_cross_ui>) {
    return reply;
  }
}
