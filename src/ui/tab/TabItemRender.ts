import type { Fits, Touch, Visual } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../login/role/RedPointModel';
import { isRed, mayChoose, type TabEntry } from './TabEntry';

/** A tab with a red dot. While its function is closed, a tap only tells the player why, whatever list it lies in. */
export abstract class TabItemRender<T extends TabEntry = TabEntry, S extends Fits<S> = any> extends BaseItemRender<T, S> {
  constructor() {
    super();
    this.on('tap', this.guardFunction, this);
  }

  /** Runs on each change of the server's red points. */
  protected updateRP(): void {
    const mark = this.part<Visual>('imgRed');
    if (mark && this.data) mark.visible = this.isRed();
  }

  protected isRed(): boolean {
    return isRed(this.data);
  }

  protected override addEvents(): void {
    this.observe(RedPointModel.ins().postServerRPSettled, this.updateRP, true);
  }

  protected override dataChanged(): void {
    this.updateRP();
  }

  private guardFunction(touch: Touch) {
    if (!this.selected && !mayChoose(this.data)) touch.stop();
  }
}
