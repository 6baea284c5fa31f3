import { frames, stage, type Visual } from '../../engine';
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
 * Each tap presses once; one that comes before the last answer waits for it. Held down, the button presses again and
 * again, each time when the last answer has come, until the finger goes, something is refused, the line is lost, or
 * another window covers it. A later call exchanges what it does. What it answers ends a hold.
 */
export function pressAndHold(button: Visual, press: Press, mayHold?: () => boolean): () => void {
  const one = held.get(button) ?? new HeldButton(button);
  held.set(button, Object.assign(one, { press, mayHold }));
  return () => one.end();
}

class HeldButton {
  press!: Press;
  mayHold: (() => boolean) | undefined;
  /** The hold came to its end before the finger did: letting go is no press. */
  private isOver = false;

  constructor(private readonly button: Visual) {
    button.on('down', this.began, this);
    for (const end of ['up', 'upOutside', 'lost', 'left'] as const) button.on(end, this.rest, this);
    button.on('tap', this.tapped, this);
  }

  private tapped() {
    if (this.isOver) return;
    if (line.to?.isAsking) frames.after(PACE, () => this.isCovered || this.tapped());
    else this.press();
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

  end(): void {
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
