import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { IconButton } from '../../ui/kit/IconButton';

/** What the player has just bought counts for an event only a moment later. */
const LATER = 1000;

/** Leads to an event of the operator, while it runs for this player. */
export class EventEntry extends IconButton {
  /** The feature that knows of the event. */
  helper = '';
  /** What a tap opens. */
  window = '';
  private isAllowed = false;

  constructor() {
    super();
    this.on('tap', () => ActivateUtils.viewOpen(this.window), this);
  }

  /** Shows it where the event runs and nothing else stands in its place. */
  showWhere(isAllowed: boolean): void {
    this.isAllowed = isAllowed;
    this.visible = isAllowed && this.isOpen;
  }

  /** Looks again in a moment, if there is an event at all. */
  delayCheckShow(): void {
    if (!call(`${this.helper}.hasAppVars` as string) || !this.isOpen) return;
    TimerMgr.ins().delayTimer(LATER, () => this.showWhere(this.isAllowed), this);
  }

  private get isOpen(): boolean {
    return !!call(`${this.helper}.isActOpen` as string);
  }

  protected override leftStage(): void {
    super.leftStage();
    TimerMgr.ins().removeAll(this);
  }
}
