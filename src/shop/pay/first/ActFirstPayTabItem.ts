/*
 * Draws the tab of one payment step, with a red dot while a reward of that step waits to be taken.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { inkTab } from '../../../ui/kit/tabSkin';
import { ActFirstPayModel } from './ActFirstPayModel';

const skin = { ...inkTab, self: { is: 'Self', width: 206, height: 60 } } satisfies Parts<'selected'>;

/** The tab of a step. Its data is the step. */
export class ActFirstPayTabItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Only the dot depends on the model, so an update from the server leaves the title alone.
    this.refreshOn(this.updateRP, ActFirstPayModel.ins().postUpdateInfo);
  }

  protected override dataChanged(): void {
    const titles = [Lang.ACT_FIRSTPAY_TAB_TITLE0, Lang.ACT_FIRSTPAY_TAB_TITLE1, Lang.ACT_FIRSTPAY_TAB_TITLE2];
    // The title goes by the place of the tab, the dot by the step in data. A fourth tab would get
    // an empty title.
    this.ui.label.text = titles[this.index] ?? '';
    this.ui.imgLock.visible = false;
    this.updateRP();
  }

  private updateRP() {
    this.ui.imgRed.visible = ActFirstPayModel.ins().hasRewardCanGet(this.data);
  }
}
