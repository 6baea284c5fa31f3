import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** The days of an event of half a month, the first one first. */
export interface HalfMonth {
  readonly ginfo: readonly { readonly type: number }[];
}

/** How each day of the event stands. */
export class HalfMonthModel extends BaseModel {
  halfMonthData: HalfMonth | undefined;

  @post
  postHalfMonthAll(info: HalfMonth): void {
    this.halfMonthData = info;
  }

  /** Days count from 1. */
  getDaySta(day: number): number | undefined {
    return this.halfMonthData?.ginfo[day - 1]?.type;
  }
}
