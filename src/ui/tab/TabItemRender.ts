import type { Fits, Touch, Visual } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { isRed, mayChoose, type TabEntry } from './TabEntry';

/** A tab with a red dot. While its function is closed, a tap only tells the player why, whatever list it lies in. */
export abstract class TabItemRender<
  T extends TabEntry | string = TabEntry,
  S extends Fits<S> = any,
> extends BaseItemRender<T, S> {
  private calls = false;

  constructor() {
    super();
    this.on('tap', this.guardFunction, this);
  }

  /** What it shows; words alone are an entry too. */
  protected get entry(): TabEntry {
    return typeof this.data === 'string' ? { title: this.data } : this.data;
  }

  /** The window itself knows that something waits behind it. */
  set red(calls: boolean) {
    this.calls = calls;
    this.updateRP();
  }

  /** Runs on each change of the server's red points. */
  protected updateRP(): void {
    const mark = this.part<Visual>('imgRed');
    if (mark) mark.visible = this.isRed();
  }

  protected isRed(): boolean {
    return this.calls || isRed(this.entry);
  }

  protected override addEvents(): void {
    this.refreshOn(this.updateRP, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    this.calls = false;
    this.updateRP();
  }

  private guardFunction(touch: Touch) {
    if (!this.selected && !mayChoose(this.data)) touch.stop();
  }
}
