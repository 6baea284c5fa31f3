import type { Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { DAY } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';

/**
 * The matches of a day begin all at once, and with that it is known how they end; at midnight those of the next day take
 * their place. A pane that shows them asks again then.
 */
export function atTurns(pane: Visual, ask: () => void): void {
  const { GambleTime, GamblePeriod } = Conf.ApexMatchCnf, timers = TimerMgr.ins();
  const midnight = DateUtils.dayStart(), now = utilHooks.serverTime();
  const next = [midnight + GambleTime + GamblePeriod, midnight + DAY].find((at) => at > now)!;
  timers.removeAll(pane);
  timers.delayTimer((next - now + 1) * SECOND, () => {
    if (!pane.stage) return;
    ask();
    atTurns(pane, ask);
  }, pane);
}
