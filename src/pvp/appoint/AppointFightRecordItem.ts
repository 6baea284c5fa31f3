import { Lang } from '../../framework/config/Lang';
import { AppointFightInviteItem } from './AppointFightInviteItem';
import { Invited } from './AppointFightModel';

/** An invitation of the last days, and what has become of it. */
export class AppointFightRecordItem extends AppointFightInviteItem {
  protected override get note(): string {
    const { set_state, is_launch } = this.data;
    return set_state === Invited.WAITS && !is_launch ? '' : (Lang.APPOINT_FIGHT_STATES[set_state] ?? '');
  }
}
