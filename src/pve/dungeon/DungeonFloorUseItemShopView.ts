/*
 * Shows the goods of a trader on the board. It takes title and `useItem` from the item window but
 * brings its own skin, with a list in place of targets and buttons. The rows come along in
 * `shopItems`, so nothing is requested here.
 */
import type { Parts, Ui } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { onPaper } from '../../ui/kit/look';
import { DungeonFloorUseItemPopView, type UsedItem } from './DungeonFloorUseItemPopView';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 480, parts: {
      labTips: { is: 'Label', ...onPaper.note, midX: 0, top: 88, maxWidth: 580, alignX: 'middle' },
      scroll: { is: 'ListBox', midX: 0, width: 618, top: 150, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'DungeonFloorUseItemShopItemRender', grid: { columns: 3 } },
      } },
    },
  },
} satisfies Parts;

/** What a trader on the board sells. */
export class DungeonFloorUseItemShopView extends DungeonFloorUseItemPopView {
  static override skin: object = skin;

  override open(item: UsedItem): void {
    super.open(item);
    (this.ui as Ui<typeof skin>).labTips.text = Conf.DungeonItemCnf[item.itemNo]?.ItemDesc ?? '';
  }

  protected override listen(): void {
    // Fills the list once and binds no events, as the rows follow purchases by themselves.
    this.refreshView();
  }

  protected override refreshView(): void {
    (this.ui as Ui<typeof skin>).list.rows.replaceAll(this.useItem.shopItems ?? []);
  }
}
