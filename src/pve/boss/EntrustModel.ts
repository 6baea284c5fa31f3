import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** What the player has entrusted to others. */
export class EntrustModel extends BaseModel {
  /** What its window shows, as it was told last. */
  mainInfo: unknown;

  @post
  postMainUIInfo(info: unknown): void {
    this.mainInfo = info;
  }
}
