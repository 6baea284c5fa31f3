import type { Visual } from '../../engine';
import type { BaseModel } from '../../framework/event/BaseModel';
import type { Marked } from '../../framework/event/marks';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import type { TabEntry } from './TabEntry';
import { ComPopTabSkin } from './tabSkins';
import { TextTabItem } from './TextTabItem';

/** A tab of a pop-up window. Its red dot can be one of a model. */
export class ComPopTabTitleItem<T extends TabEntry = TabEntry> extends TextTabItem<T> {
  static override skin: object = ComPopTabSkin;

  protected override showLock(closed: boolean): void {
    DisplayUtils.setVisibleAndLayout(this.part<Visual>('imgLock'), closed);
  }

  protected override isRed(): boolean {
    const { redNo } = this.data;
    if (typeof redNo !== 'object') return super.isRed();
    if (this.stage) this.observeAll(redNo.redCls);
    return redNo.redCls.getRedPoint(redNo.id);
  }

  /** Whatever the model announces may have changed the red point. */
  private observeAll(model: BaseModel) {
    for (const field of Object.getOwnPropertyNames(model)) {
      const method = (model as unknown as Record<string, Marked | undefined>)[field];
      if (method?.funcallname) this.observe(method, this.updateRP);
    }
  }
}
