import type { champion } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vopen } from '../../framework/view/ViewMgr';

const BRACKET = 1;

/** When the star king is fought, and the player's battles in it. */
export class StarKingModel extends BaseModel {
  times: champion.S2c_times_ui | undefined;
  /** Somebody was invited: the next answer opens the window. */
  isOpen = false;

  @post
  postMainUI(times: champion.S2c_times_ui) {
    this.times = times;
    if (this.isOpen) Vopen('StarKingView', BRACKET);
    this.isOpen = false;
    return times;
  }

  @post
  postRecords(records: StarKingRecords) {
    return records;
  }
}

export interface StarKingRecord extends champion.PastBattle {
  readonly time: number;
}

export interface StarKingRecords {
  readonly records?: readonly StarKingRecord[];
}
