import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** Gifts that an event has for one hero. */
export class CustomMadeModel extends BaseModel {
  main: themeactivity.S2c_spherogift_ui | undefined;
  /** The family, the event and the tab of the page that was shown last. */
  type = 1;
  themeId = 0;
  tab_no = 0;

  @post
  postMain(record: themeactivity.S2c_spherogift_ui): themeactivity.S2c_spherogift_ui {
    record.list?.sort((a, b) => a.heroRare - b.heroRare);
    return (this.main = record);
  }

  /** Something was taken: what the page shows is old. */
  @post
  postRew(): void {}
}
