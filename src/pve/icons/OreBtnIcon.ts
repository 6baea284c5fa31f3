/*
 * Shows the ore contest among the main icons, with a countdown to its start or end. All decisions
 * rest on `phase`, which compares the main info in `OreModel` with the server's time. When a
 * countdown ends the server is asked again, and `postUpdateMainInfo` makes `showLeft` begin the
 * next one.
 */
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { OreCtrl } from '../ore/OreCtrl';
import { OreModel } from '../ore/OreModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

const HALF_A_DAY = 43200;

/** The contest for pillars: counts down to its start, from half a day before, and then to its end. */
export class OreBtnIcon extends CommonIconBtn {
  override get innerVisible(): boolean {
    const { isOpen, left } = this.phase;
    // After the end `left` counts from the past start and is negative, which hides the icon: start
    // 100, end 200 and now 250 give -150.
    return isOpen || (left >= 0 && left <= HALF_A_DAY);
  }

  /** The server's times of icons are not for it. */
  override addCountDown(): void {}

  override onDailyRefresh(): void {
    super.onDailyRefresh();
    OreCtrl.ins().sendMainInfo();
  }

  override onIconClick(): void {
    const { mainInfo } = OreModel.ins(), { isOpen, left } = this.phase;
    if (!isOpen) return Toast.popTip(StringUtils.format(Lang.ORE_CLOSE_TIP, DateUtils.getFormatBySecond(left, Span.ROUGH)));
    // `mainInfo` cannot be null here: without it both times are 0, so the contest is not open and
    // the tip above has already returned.
    const { f_chapter_no, f_gate_no, is_set } = mainInfo!, isReady = f_chapter_no >= 1 && f_gate_no >= 1;
    if (isReady && !is_set) return OreCtrl.ins().sendGetTierInfo(true);
    Vopen('OreMainView');
    if (isReady) Toast.popTip(Lang.ORE_ARRAY_TIP);
  }

  protected override addEvents(): void {
    super.addEvents();
    GameSceneModel.ins().onEv('EVENT_23_HOUR', () => OreCtrl.ins().sendMainInfo(), this);
    this.refreshOn(this.showLeft, OreModel.ins().postUpdateMainInfo);
  }

  /** Does it run, and how long is it until that changes? */
  private get phase() {
    const { start_time = 0, end_time = 0 } = OreModel.ins().mainInfo ?? {}, now = utilHooks.serverTime();
    // The start belongs to the contest and the end does not, so at `end_time` itself it is already
    // over.
    const isOpen = start_time <= now && now < end_time, at = isOpen ? end_time : start_time;
    return { isOpen, at, left: at - now };
  }

  private showLeft() {
    // `{0}` is put in for itself, so the place for the time survives this format and
    // `showTimeLeft` can fill it.
    const { isOpen, at } = this.phase, words = StringUtils.format(Lang.ORE_REVIEW_TIME, '{0}', isOpen ? Lang.END2 : Lang.OPEN);
    showTimeLeft(this.getTimeLabel(), at, { words, style: Span.ROUGH, done: () => OreCtrl.ins().sendMainInfo() });
  }
}
