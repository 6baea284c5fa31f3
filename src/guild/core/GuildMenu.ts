import type { Fits, Group, Touch, Visual } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { StageUtils } from '../../framework/view/StageUtils';

/** A small menu over a pane: the next touch chooses from it, or puts it away. It ends with its parent. */
export abstract class GuildMenu<S extends Fits<S>> extends BaseView<S> {
  /** What the touched entry does. */
  protected abstract choose(touched: (entry: Visual) => boolean): void;

  protected override addEvents(): void {
    StageUtils.stage.on('down', this.onTouch, this, { early: true });
  }

  protected override leftStage(): void {
    super.leftStage();
    StageUtils.stage.off('down', this.onTouch, this);
    // A pane that comes back has no menu.
    (this.parent as Group | null)?.remove(this);
  }

  private onTouch({ hit }: Touch) {
    this.removeSelf();
    this.choose((entry) => entry.holds(hit));
  }
}
