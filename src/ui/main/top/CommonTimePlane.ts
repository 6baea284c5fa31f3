/*
 * Writes the server's hour and minute into one label, at once when events are added and then again
 * on a repeating timer.
 */
import type { Parts } from '../../../engine';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { above } from '../../../framework/util/above';
import { DateUtils } from '../../../framework/util/DateUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { onInk } from '../../kit/look';

const MINUTE = 60000;

const skin = { self: { is: 'Self', height: 24 }, lblTime: { is: 'Label', ...onInk.note } } satisfies Parts;

/** The time of the server, for players of other time zones. */
export class CommonTimePlane extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // A count of 0 repeats without end. The first beat comes a whole minute later, hence the
    // direct call after it.
    TimerMgr.ins().doTimer(MINUTE, 0, this.show, this);
    this.show();
  }

  private show() {
    const { h, m } = DateUtils.parseTime2Date(above.serverTime());
    // Hour 9 and minute 5 become `09:05`.
    this.ui.lblTime.text = [h, m].map((part) => `${part}`.padStart(2, '0')).join(':');
  }
}
