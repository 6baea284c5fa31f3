import { BaseModel } from '../../framework/event/BaseModel';

/** The functions that the server announces. */
export class NoticeModel extends BaseModel {
  acts: readonly number[] = [];

  setActs(acts: readonly number[] = []): void {
    this.acts = acts;
  }
}
