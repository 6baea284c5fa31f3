/*
 * Keeps the latest answer about the contest's times, from which TopTeamHelper reads the state;
 * until one arrives, `times` is undefined.
 */
import type { champion } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** How far the contest of teams is. */
export class TopTeamModel extends BaseModel {
  times: champion.S2c_times_ui | undefined;

  @post
  postEnter(times: champion.S2c_times_ui) {
    this.times = times;
    return times;
  }
}
