import { host } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { StageUtils } from '../../framework/view/StageUtils';
import { liveViewNamed } from '../../framework/view/View';
import { Vmgr } from '../../framework/view/ViewMgr';
import { MarqueeView } from './MarqueeView';

/** News of the server. */
export interface MarqueeMessage {
  /** Its row of `ChatSysData`. */
  sys_no: number;
  msg: string;
  /** How long it stands in the middle. */
  roll_time?: number;
  extdata?: string;
}

const STAY = 2000;
/** News of the wishing pond wait until the draw that they tell of has been seen. */
const POND = 'wishingpond';
const POND_DELAY = 2000;
const ANYWHERE = -1;
const BATTLE = 2;
const TAVERN = 'TavernView';
/** It runs on while one of the first is in front, or one of the others is open. */
const FRONTS = ['AirShipView', 'BattleView'];
const KEEPERS = [TAVERN, 'BadgeView', 'ThemeActivityView', 'ThemeActivityView2'];

/** The news that run through the strip above all windows, one after another. */
export class Marquee {
  private list: MarqueeMessage[] = [];
  private view: MarqueeView | null = null;

  add(message: MarqueeMessage): void {
    if (message.extdata === POND) {
      TimerMgr.ins().delayTimer(POND_DELAY, () => this.add({ ...message, extdata: '' }), this);
    } else if (!host.page['screenCastHide'] && Conf.ChatSysData[message.sys_no]?.View?.some(isSeen)) {
      this.list.push(message);
      if (this.list.length === 1) this.next();
    }
  }

  /** Ends it unless the player is where it may stay; false when it stays. */
  close(): boolean {
    const top = Vmgr.getTop();
    const inFront = !!top && (top.openLevel === BATTLE || FRONTS.includes(top.name));
    if (inFront || KEEPERS.some(liveViewNamed)) return false;
    this.clear();
    return true;
  }

  clear(): void {
    if (!this.list.length) return;
    this.list = [];
    this.view!.stop();
  }

  private next() {
    const message = this.list[0]!;
    this.view ??= new MarqueeView();
    StageUtils.ins().addToStage(this.view);
    this.view.run(message.msg, message.roll_time || STAY, () => {
      this.list.shift();
      if (this.list.length) this.next();
      else this.view!.stop();
    });
  }
}

/** Is the window of that function one in which news may be seen now? */
function isSeen(funcId: number): boolean {
  if (funcId === ANYWHERE) return true;
  const name = Conf.ActivateData[funcId]?.ViewName;
  const view = name ? liveViewNamed(name) : undefined;
  return !!view && (name === TAVERN || view.visible);
}
