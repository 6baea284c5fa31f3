import { type Label, trouble } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { Span } from '../../framework/util/timeStyles';
import { viewCode } from '../../framework/view/ViewCode';
import type { FeastTime } from '../feast/GuildDishModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** What its window says of its pages. */
interface FeastWindow {
  getPanels?(): readonly (string | { andTimeInfo?(): FeastTime | undefined })[];
}

const RUNS = 2;

/** Until when it can be seen, in seconds. */
const goneAt = ({ end_time, fullTime = 0 }: FeastTime) => end_time + fullTime / 1000;

/** A feast of the player's guild: counts down, says for a while that it is over, and goes. */
export class GuildDishIcon extends CommonIconBtn {
  private time: FeastTime | undefined;

  /** The server's times of icons are not for it. */
  override addCountDown(): void {}

  override timeFormat(label: Label, msLeft: number): void {
    label.text = DateUtils.getFormatBySecond(Math.round(msLeft / 1000), Span.TWO_UNITS);
  }

  /** The page that is there longest decides. */
  upActId(): void {
    const window = viewCode.find(this.data?.ViewName ?? '') as FeastWindow | null, pages = window?.getPanels?.() ?? [];
    this.time = pages.map((page) => (typeof page === 'string' ? undefined : page.andTimeInfo?.()))
      .reduce((best, time) => (time && (!best || goneAt(time) > goneAt(best)) ? time : best), undefined);
  }

  upTime(): void {
    const { time } = this, { serverTime } = GameSceneModel.ins();
    TimerMgr.ins().removeAll(this);
    this.timeDownCtrl?.stop();
    if (!time || goneAt(time) <= serverTime) return void this.removeSelf();
    const left = time.status === RUNS ? time.end_time - serverTime : 0;
    if (left > 0) this.countDown(left, this.overTime);
    else this.overTime(this.getTimeLabel());
  }

  overTime(label: Label): void {
    if (!this.time) return void this.removeSelf();
    label.text = Lang.ACT_DABIAO_TIME_OVER;
    TimerMgr.ins().doTimer(1000, 0, this.goInTime, this);
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.look, 'GuildDishModel.postTime', 'GuildDishKFModel.postTime');
  }

  protected override leftStage(): void {
    super.leftStage();
    TimerMgr.ins().removeAll(this);
  }

  /** Only the code of its window knows when it is. */
  private look() {
    const { ViewName = '' } = this.data;
    if (viewCode.find(ViewName)) {
      this.upActId();
      this.upTime();
    } else viewCode.load(ViewName).then(() => this.stage && this.look(), trouble.report);
  }

  private goInTime() {
    if (goneAt(this.time!) <= GameSceneModel.ins().serverTime) this.removeSelf();
  }
}
