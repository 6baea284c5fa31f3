import type { Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { utilHooks } from '../../framework/util/utilHooks';

/** The matches of a day begin all at once, and with that it is known how they end: a pane that shows it asks again then. */
export function atMatches(pane: Visual, ask: () => void): void {
  const { GambleTime, GamblePeriod } = Conf.ApexMatchCnf, timers = TimerMgr.ins();
  const wait = DateUtils.dayStart() + GambleTime + GamblePeriod - utilHooks.serverTime();
  timers.removeAll(pane);
  if (wait > 0) timers.delayTimer((wait + 1) * SECOND, () => pane.stage && ask(), pane);
}
