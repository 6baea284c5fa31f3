/*
 * Shows the server's time in hours and minutes and renews it by a timer.
 */
import type { Parts } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { DateUtils } from '../../framework/util/DateUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onInk } from '../../ui/kit/look';

const MINUTE = 60000;

const skin = { self: { is: 'Self', height: 24 }, lblTime: { is: 'Label', ...onInk.note } } satisfies Parts;

/** The clock of the game, for players of other time zones. */
export class CommonTimePlane extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    TimerMgr.ins().doTimer(MINUTE, 0, this.show, this);
    // The timer first fires after a minute, so the label is filled here at once. Started at
    // 12:00:40, it turns to 12:01 only at 12:01:40.
    this.show();
  }

  private show() {
    this.ui.lblTime.text = DateUtils.getFormatByTimeStamp(utilHooks.serverTime(), Stamp.HOUR_AND_MINUTE);
  }
}
