import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { navTab } from '../../ui/kit/tabSkin';

/** A shop, or several that share a tab. */
export interface ShopTabEntry {
  /** The first of them. */
  readonly icon: number;
  readonly eRedNo: readonly number[];
  readonly sort: number;
}

const { imgLock: _, ...tab } = navTab;
/** So wide that all six shops stand beside the way back. */
const skin = { ...tab, self: { ...tab.self, width: 98 } };

/** A tab of the shop window. */
export class ShopTab extends BaseItemRender<ShopTabEntry, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const model = RedPointModel.ins();
    this.refreshOn(() => (this.ui.imgRed.visible = model.checkArrRP(this.data.eRedNo)), model.postServerRPUpdate);
  }

  protected override dataChanged(): void {
    this.ui.label.text = Conf.ShopData[this.data.icon]!.ShopName.replace('商店', '');
    this.ui.imgRed.visible = RedPointModel.ins().checkArrRP(this.data.eRedNo);
    this.invalidateState();
  }

  protected override invalidateState(): void {
    if (this.data) this.ui.icon.source = `shop_tab_${this.data.icon}_${this.selected ? 2 : 1}_png`;
  }
}
