import { Scroller, Tween, type Visual } from '../../engine';

/** Pixels a second, and the rest at each end. */
const SPEED = 100;
const WAIT = 1000;

/** Shows a row that may be too long: then it runs to and fro by itself, until a finger takes it. */
export class RunningStrip extends Scroller {
  /** Does a short one stand in the middle? */
  isCentred = true;

  constructor() {
    super();
    this.scrollsY = false;
    this.on('down', this.hold, this);
    for (const end of ['up', 'upOutside', 'rest'] as const) this.on(end, this.run, this);
  }

  override add<T extends Visual>(child: T, index?: number): T {
    super.add(child, index);
    if (child === (this.view as Visual | null)) this.view!.on('contentResize', this.run, this);
    return child;
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.run();
  }

  protected override resized(): void {
    super.resized();
    this.run();
  }

  protected override leftStage(): void {
    super.leftStage();
    this.hold();
  }

  private hold() {
    if (this.view) Tween.stop(this.view);
  }

  /** Goes on from where it stands. */
  private run() {
    const { view, width } = this;
    if (!view || !this.stage) return;
    const spare = width - view.contentWidth;
    view.offsetX = this.isCentred ? Math.max(0, spare / 2) : 0;
    this.hold();
    if (spare < 0) this.runTo(-spare, 0);
  }

  private runTo(end: number, next: number) {
    const view = this.view!;
    const ms = (Math.abs(end - view.scrollX) / SPEED) * 1000;
    Tween.of(view).wait(WAIT).to({ scrollX: end }, ms).call(() => this.runTo(next, end));
  }
}
