/*
 * Releases a chosen number of one kind of item, which may lie in several stacks. The bar sets the
 * number, and each change shows anew what the release would leave. After the confirmation the
 * number is split over the stacks that SpiritTreeHelper.getLoose returns, and the window closes
 * when the model reports the release.
 */
import type { elf_trees } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeHelper } from './SpiritTreeHelper';
import { SpiritTreeModel } from './SpiritTreeModel';

const REST = 600;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 580, title: '分解灵宠', parts: {
      thing: { is: 'BasePropItemBigWithName', midX: 0, top: 84 },
      bar: { is: 'AmountBar', midX: 0, top: 268 },
      head: { is: 'Heading', top: 350, text: '分解后获得' },
      listLeft: { is: 'List', midX: 0, top: 402, rowClass: 'CommonMoneyBarItem', row: { gap: 16 } },
      btnDel: { is: 'GoldButton', midX: 0, bottom: 30 },
    },
  },
} satisfies Parts;

/** Releases some of a stack of spirits. */
export class SpiritDelView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Only the item number is kept, not the stacks. They are looked up again when the request is
   * built, so their amounts are current then.
   */
  private itemNo = 0;

  override initUI(): void {
    super.initUI();
    const { bar, btnDel } = this.ui;
    btnDel.label = Lang.DECOMPSITION;
    this.addEUIEvent(bar, 'change', this.showLeft);
    this.addTouchEvent(btnDel, this.ask);
    this.observe(SpiritTreeModel.ins().postDelElfBack, this.closeSelf);
  }

  override open({ ItemNo }: Pick<BagItemInfo, 'ItemNo'>): void {
    super.open();
    // The amounts of all loose stacks together, so stacks of 3, 4 and 2 let the bar go up to 9.
    const { thing, bar, btnDel } = this.ui, count = SpiritTreeHelper.getLoose(ItemNo).reduce((sum, { Amount }) => sum + Amount, 0);
    this.itemNo = ItemNo;
    thing.data = PropItemInfo.createCfgItem(ItemNo, count, false) ?? null;
    bar.max = count;
    bar.value = 1;
    // With nothing loose the window still opens, but there is nothing to confirm.
    btnDel.enabled = count > 0;
    this.showLeft();
  }

  private showLeft() {
    // A made-up entry with the number from the bar is enough here, as the preview doesn't depend
    // on which stacks are used.
    this.ui.listLeft.rows.replaceAll(SpiritTreeHelper.getLeft([{ ItemNo: this.itemNo, Amount: this.ui.bar.value }]));
  }

  private ask() {
    // The number is fixed before the question is asked, so the player gets what the text says even
    // if the bar moves afterwards.
    const { itemNo, ui: { bar: { value: count }, btnDel } } = this;
    ConfirmWin.showTips(`是否分解${count}只${Conf.ItemData[itemNo]!.ItemName}？`, () => {
      btnDel.rest(REST);
      SpiritTreeCtrl.ins().sendDelElf(this.stacks(count));
    });
  }

  /**
   * Takes from the stacks in their given order until the count is reached. For 5 out of stacks of
   * 3, 4 and 2 it takes 3, then 2, then nothing.
   */
  private stacks(count: number): elf_trees.Stack[] {
    let left = count;
    return SpiritTreeHelper.getLoose(this.itemNo).flatMap(({ Id, Amount }) => {
      const item_cnt = Math.min(left, Amount);
      left -= item_cnt;
      // flatMap drops the empty array, so a stack from which nothing is taken doesn't appear in
      // the request.
      return item_cnt ? { item_id: Id, item_cnt } : [];
    });
  }
}
