import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** What is announced to all legions: when their war begins next, in seconds of the server. */
export class LegionNoticeModel extends BaseModel {
  time = 0;

  @post
  changeTime(time: number): void {
    this.time = time;
  }
}
