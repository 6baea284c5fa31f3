import type { Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SECOND } from '../../framework/util/milliseconds';
import { nextAt } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';

/** Asks again as the matches of a day begin, for then it is known how they end, and at midnight, which brings those of the next day. */
export function atTurns(pane: Visual, ask: () => void): void {
  const { GambleTime, GamblePeriod } = Conf.ApexMatchCnf, now = utilHooks.serverTime();
  const next = Math.min(nextAt(now, GambleTime + GamblePeriod), nextAt(now));
  // The game's clock moves once a second.
  TimerMgr.ins().delayTimer((next - now + 1) * SECOND, () => {
    ask();
    atTurns(pane, ask);
  }, pane);
}
