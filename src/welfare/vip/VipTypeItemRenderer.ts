/*
 * Labels one tab of a VIP level and marks the gifts tab red while a free noble gift waits. It
 * reads the level from VipModel.curVipId, which VipViewSub.showLevel sets before it fills the
 * tabs.
 */
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { boxTab } from '../../ui/kit/tabSkin';
import { VipModel } from './VipModel';

const RIGHTS = 1;

/** What a level brings by itself, or its noble gifts. */
export class VipTypeItemRenderer extends BaseItemRender<number, typeof boxTab> {
  static override skin: object = boxTab;

  protected override dataChanged(): void {
    const { label, imgRed } = this.ui, model = VipModel.ins(), isRights = this.data === RIGHTS;
    label.text = isRights ? Lang.VIP_TAB_RIGHTS : Lang.VIP_TAB_GIFTS;
    imgRed.visible = !isRights && model.checkCurVipCanGet(model.curVipId);
  }
}
