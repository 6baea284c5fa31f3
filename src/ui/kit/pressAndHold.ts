import { stage, type Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { line } from '../../framework/net/line';
import { offSetback, onSetback } from '../../framework/net/setback';

/** A held button begins after that time, and goes on at this pace. */
const HOLD = 500;
const PACE = 100;

/** False ends the hold: nothing more can be done now. */
type Press = () => boolean | void;

const held = new WeakMap<Visual, HeldButton>();

/**
 * A tap presses once. Held down, the button presses again and again, each time when the last answer has come, until the
 * finger goes, something is refused, the line is lost, or another window covers it. A later call exchanges what it does.
 */
export function pressAndHold(button: Visual, press: Press, mayHold?: () => boolean): void {
  const known = held.get(button);
  if (known) Object.assign(known, { press, mayHold });
  else held.set(button, new HeldButton(button, press, mayHold));
}

class HeldButton {
  /** The hold came to its end before the finger did: letting go is no press. */
  private isOver = false;

  constructor(
    private readonly button: Visual,
    private readonly press: Press,
    private readonly mayHold: (() => boolean) | undefined,
  ) {
    button.on('down', this.began, this);
    for (const end of ['up', 'upOutside', 'lost', 'left'] as const) button.on(end, this.rest, this);
    button.on('tap', () => this.isOver || this.press(), this);
  }

  private began() {
    this.rest();
    this.isOver = false;
    if (this.mayHold?.() === false) return;
    onSetback(this.end, this);
    TimerMgr.ins().delayTimer(HOLD, () => {
      TimerMgr.ins().doTimer(PACE, 0, this.beat, this);
      this.beat();
    }, this);
  }

  private beat() {
    if (this.isCovered) this.end();
    // What it waits for comes, or is refused.
    else if (!line.to?.isAsking && stage.touchesOn && this.press() === false) this.end();
  }

  private end() {
    this.isOver = true;
    this.rest();
  }

  private rest() {
    TimerMgr.ins().removeAll(this);
    offSetback(this.end, this);
  }

  private get isCovered() {
    const { button } = this;
    const { x, y } = button.toStage(button.width / 2, button.height / 2);
    return !button.holds(stage.pick(x, y));
  }
}
