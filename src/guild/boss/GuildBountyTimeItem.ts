/*
 * Shows a countdown on a strip that takes no touches. startTime hands showTimeLeft a target time:
 * firstStart for a bounty that is still locked, nextChange for one that already comes and goes.
 * The done callback goes along with the target.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DAY } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPicture } from '../../ui/kit/look';
import { GuildBountyHelp } from './GuildBountyHelp';

const skin = {
  self: { is: 'Self', width: 240, height: 32, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/money' },
  labCountDown: { is: 'Label', ...onPicture.note, size: 18, midX: 0, midY: 0 },
} satisfies Parts;

/** How long it is until the bounty boss comes. */
export class GuildBountyTimeItem extends BaseView<typeof skin> {
  static override skin: object = skin;

  startTime(locked: boolean, done: () => void): void {
    showTimeLeft(this.ui.labCountDown, locked ? this.firstStart() : this.nextChange(), { words: Lang.CLUBBOUNTY_TXT_TIME_NOT_OPEN2, done });
  }

  /** On the day on which it first comes. */
  private firstStart() {
    const { ServerDay, ActivateTime, StartTime } = GuildBountyHelp.baseCnf, days = ServerDay - utilHooks.serverOpenDay();
    // With ServerDay 5 on server day 3, days is 2: today's StartTime plus two days. From the day
    // itself on, ActivateTime of today counts, and Math.max keeps a negative difference from
    // moving it back.
    return GuildBountyHelp.todayAt(days > 0 ? StartTime : ActivateTime) + Math.max(0, days) * DAY;
  }

  private nextChange() {
    const { isOpen, startTime, endTime, isAddDay } = GuildBountyHelp.getIsUnderway();
    // While it is open the count runs to one second past endTime, otherwise to startTime, put off
    // by a day where isAddDay says so.
    if (isOpen) return endTime + 1;
    return startTime + (isAddDay ? DAY : 0);
  }
}
