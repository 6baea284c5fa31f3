import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { DAY } from '../../framework/util/seconds';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { KingFightHelp } from '../kingfight/KingFightHelp';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** The countdown may end a moment early, and then nothing would have changed. */
const MARGIN = 1;

/** The king fight: from the day on which its season begins until it ends. */
export class KingFightIcon extends CommonIconBtn {
  override get innerVisible(): boolean {
    return KingFightHelp.season().start < DateUtils.dayStart() + DAY;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.refreshView();
  }

  override onDailyRefresh(): void {
    super.onDailyRefresh();
    this.refreshView();
  }

  /** Counts to its end, or to the next start. */
  refreshView(): void {
    const { start, end } = KingFightHelp.season(), until = KingFightHelp.isInSeason() ? end : start, { innerVisible } = this;
    this.addCountDown(until - utilHooks.serverTime() + MARGIN, innerVisible, true, true);
    if (this.isShown !== innerVisible) this.updateIcon();
  }

  override timeFormat(label: Label, msLeft: number): void {
    const words = KingFightHelp.isInSeason() ? Lang.FUNC_END : Lang.FUNC_OPEN;
    label.text = StringUtils.format(words, DateUtils.getFormatBySecond(msLeft / 1000, Span.ROUGH));
  }
}
