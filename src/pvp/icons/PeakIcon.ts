import type { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { PeakHelper } from '../peak/PeakHelper';
import { PeakModel } from '../peak/PeakModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

const FIRST_DAY = 6;
/** The countdown may end a moment early, and then nothing would have changed. */
const MARGIN = 1;

/** The peak championship, on its last two days until the matches are over. */
export class PeakIcon extends CommonIconBtn {
  override get innerVisible(): boolean {
    return this.until > 0;
  }

  override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.refView();
  }

  override onDailyRefresh(): void {
    super.onDailyRefresh();
    this.refView();
  }

  override timeFormat(label: Label, msLeft: number): void {
    const time = DateUtils.getFormatBySecond(msLeft / 1000, Span.ROUGH);
    label.text = this.hasBegun ? Lang.HAS_WARKING : StringUtils.format(Lang.STAR_AREA_1, time);
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.refView, PeakModel.ins().postTop, PeakModel.ins().pushLoginMsg);
  }

  private get today() {
    const { day } = PeakHelper.state, row = day >= FIRST_DAY ? Conf.LeagueChampionArrange[day] : undefined;
    return row && { start: DateUtils.dayStart() + row.PreTime, end: DateUtils.dayStart() + row.EndTime };
  }

  private get hasBegun() {
    return utilHooks.serverTime() >= (this.today?.start ?? Infinity);
  }

  /** The moment to which it counts: the matches begin, or end; 0 where it has nothing to say. */
  private get until(): number {
    const { start = 0, end = 0 } = this.today ?? {}, now = utilHooks.serverTime();
    return now < start ? start : now < end ? end : 0;
  }

  private refView() {
    const { until, innerVisible } = this;
    this.addCountDown(until ? until - utilHooks.serverTime() + MARGIN : 0, true, false, true);
    if (this.isShown !== innerVisible) this.updateIcon();
  }
}
