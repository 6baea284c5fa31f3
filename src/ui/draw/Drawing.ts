import { frames, type Group, type Visual } from '../../engine';
import { offSetback, onSetback } from '../../framework/net/setback';
import { lockUntil } from '../../framework/util/lockUntil';

/** A show that never says that it has ended, does so now. */
const LATEST = 12_000;

interface Way {
  /** The number of the question that draws. */
  question: number;
  /** They take no touch meanwhile. */
  buttons: readonly Group[];
  /** Darkens the rest during the show. */
  cover?: Visual;
  /** The show knows by itself what a finger means. */
  takesTouches?: boolean;
  /** For whatever else must wait. */
  onBusy?: (isBusy: boolean) => void;
}

/**
 * One draw at a time, from the tap to what was won. The next tap counts after the answer, a refusal or a lost line; the
 * show ends once, by itself, by a finger anywhere or too late. Who leaves meanwhile isn't followed by it.
 */
export class Drawing {
  private isAsked = false;
  private present: (() => void) | null = null;
  private timer = 0;
  private unlock = () => {};

  constructor(private readonly owner: Visual, private readonly way: Way) {
    onSetback(this.refused, this);
    owner.on('left', () => {
      offSetback(this.refused, this);
      this.present = null;
      this.rest();
    }, this, { once: true });
  }

  get isBusy(): boolean {
    return this.isAsked || this.present !== null;
  }

  /** Says whether it was asked at all. */
  ask(send: () => void): boolean {
    if (this.isBusy) return false;
    this.isAsked = true;
    this.wait(true);
    send();
    return true;
  }

  /** The answer is here: `play` shows the draw and calls its argument at the end, then `present` shows what was won. */
  show(play: (end: () => void) => void, present: () => void): void {
    const { cover, takesTouches } = this.way;
    this.end();
    this.isAsked = false;
    this.present = present;
    this.wait(true);
    if (cover) cover.visible = true;
    if (!takesTouches) this.unlock = lockUntil(this.owner, LATEST, () => this.end());
    this.timer = frames.after(LATEST, () => this.end());
    play(() => this.present === present && this.end());
  }

  /** Ends the show, or a draw that gave nothing to show. */
  end(): void {
    const { present } = this;
    this.present = null;
    this.rest();
    present?.();
  }

  private refused(question?: number) {
    if (this.isAsked && (question === undefined || question === this.way.question)) this.rest();
  }

  private rest() {
    this.isAsked = false;
    frames.cancel(this.timer);
    this.unlock();
    if (this.way.cover) this.way.cover.visible = false;
    this.wait(false);
  }

  private wait(on: boolean) {
    for (const button of this.way.buttons) button.touchable = button.childrenTouchable = !on;
    this.way.onBusy?.(on);
  }
}
