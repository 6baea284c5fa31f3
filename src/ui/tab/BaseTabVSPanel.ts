import type { Fits, Label, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import type { Handler } from '../../framework/event/EventTable';
import type { Marked } from '../../framework/event/marks';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';

/** When an activity ends, in the server's seconds, and for how many milliseconds it is still shown then. */
export interface ActTime {
  end_time: number;
  fullTime: number;
  /** 2 while it runs. */
  status: number;
}

/** The pane of an activity that runs for a time. The class itself tells its window how the tab looks. */
export class BaseTabVSPanel<S extends Fits<S> = any> extends BaseTabPane<S> {
  static get titleSource(): string {
    return '';
  }
  static get titleViewSource(): string {
    return '';
  }
  /** The server's red points of the tab. */
  static get redPointNum(): readonly number[] {
    return [];
  }
  static get andTimeInfo(): ActTime | null {
    return null;
  }
  static canShow(..._args: any[]): boolean {
    return true;
  }

  /** The number of its rules, 0 for none, and what is filled into them. */
  helpId = 0;
  helpStr: readonly string[] = [];
  /** When it ends, in the server's seconds. */
  times = 0;
  colorGreen: number = ColorUtil.NEW_COMMON_GREEN;
  colorRed: number = ColorUtil.NEW_COMMON_RED;
  private timeLabel: Label | null = null;
  private countdown: TimeDownController | null = null;

  /** Counts down to the end. `mode` 1 shows nothing, 0 that it is over. */
  upTime(label: Label | null | undefined, times: number, mode = 2): void {
    this.times = times;
    if (!label || !times) return;
    if (this.timeLabel !== label) {
      this.countdown?.stop();
      this.timeLabel = label;
      this.countdown = new TimeDownController(label);
    }
    this.countdown!.stop();
    const left = mode === 2 ? times - GameSceneModel.ins().serverTime : 0;
    if (mode === 1) label.text = '';
    else if (left <= 0) this.showOver(label);
    else {
      label.colour = this.colorGreen;
      this.countdown!.start(left * 1000, showLeft, this.showOver, this);
    }
  }

  /** Does it still run? */
  getActOver(): boolean {
    return this.times > GameSceneModel.ins().serverTime;
  }

  /** Calls the handler after each of these. */
  associated(handler: Handler, ...events: Marked[]): void {
    for (const event of events) this.observe(event, handler);
  }

  protected override built(): void {
    const help = this.part<Visual>('btnHelp');
    if (help && this.helpId) help.visible = true;
  }

  protected override addEvents(): void {
    super.addEvents();
    this.addTouchEvent(this, ({ hit }) => {
      const { helpId, helpStr } = this;
      if (helpId && this.part<Visual>('btnHelp')?.holds(hit)) Vopen('HelpView', helpId, 0, helpStr);
    });
  }

  private showOver(label: Label) {
    label.text = Lang.ACT_DABIAO_TIME_OVER;
    label.colour = this.colorRed;
  }
}

function showLeft(label: Label, msLeft: number) {
  label.text = DateUtils.getFormatBySecond21(msLeft / 1000);
}
