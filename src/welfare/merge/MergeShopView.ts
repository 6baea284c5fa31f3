import type { Parts } from '../../engine';
import { across } from '../../ui/kit/look';
import { eventHead, helpButton } from './eventSkin';
import { MergeType } from './MergeHelper';
import { MergeWinBase } from './MergeWinBase';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, title: '合服特卖', parts: {
      grpHead: eventHead,
      btnHelp: helpButton,
      scroll: { is: 'ListBox', ...across, top: 282, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'MergeShopItem', column: { gap: 12, pad: { top: 4 } } },
      } },
    },
  },
} satisfies Parts;

/** Sells packs while servers celebrate that they were merged. */
export class MergeShopView extends MergeWinBase<typeof skin> {
  static override skin: object = skin;
  override background = true;
  override showStyle = 3;
  protected readonly type = MergeType.SHOP;

  override initUI(): void {
    super.initUI();
    this.setHelpId = 227;
    this.refreshOn(this.showPage, this.model.postViews, this.model.postShop, this.model.postShopBuy);
  }

  private showPage() {
    const { shop } = this.model;
    if (!shop || !this.showFrame()) return;
    this.fillList(this.ui.list, (shop.iinfo ?? []).toSorted((a, b) => a.sort_no - b.sort_no));
  }
}
