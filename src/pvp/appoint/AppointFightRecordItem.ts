/*
 * Gives an invitation's row its note: the word for its state with the launch time below it, or
 * nothing while the player himself still has to answer.
 */
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { AppointFightInviteItem } from './AppointFightInviteItem';
import { Invited } from './AppointFightModel';

/** An invitation of the last days, and what has become of it. */
export class AppointFightRecordItem extends AppointFightInviteItem {
  protected override get note(): string {
    const { set_state, is_launch, launch_time } = this.data;
    if (set_state === Invited.WAITS && !is_launch) return '';
    // A state without a word leaves the first line empty, but the time stays.
    return `${Lang.APPOINT_FIGHT_STATES[set_state] ?? ''}\n${DateUtils.getFormatByTimeStamp(launch_time, Stamp.DAY_AND_TIME)}`;
  }
}
