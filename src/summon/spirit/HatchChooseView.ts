/*
 * Lets the player choose one of the eggs he holds for a given pit. open remembers the pit and
 * fills the list, a tap on a row updates the count, and the button sends pit and egg to the
 * server. The window does not close on sending but when SpiritModel posts that hatching has
 * started.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SpiritCtrl } from './SpiritCtrl';
import { SpiritModel } from './SpiritModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 700, title: '选择灵宠蛋', parts: {
      labCount: { is: 'Label', ...onPaper.note, midX: 0, top: 76 },
      scroll: { is: 'ListBox', ...across, top: 116, bottom: 130, empty: '还没有灵宠蛋', parts: {
        list: { is: 'List', rowClass: 'EggRow', column: { gap: 12, pad: { top: 6 } } },
      } },
      btnHatch: { is: 'GoldButton', midX: 0, bottom: 34, label: '孵 化' },
    },
  },
} satisfies Parts;

/** Which egg shall lie in that pit? */
export class HatchChooseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private pit = 0;

  override initUI(): void {
    super.initUI();
    const { list, btnHatch } = this.ui;
    this.addTouchList(list, this.showCount);
    this.addTouchEvent(btnHatch, this.hatch);
    this.observe(SpiritModel.ins().postHatchStart, this.closeSelf);
  }

  override open(pit: number): void {
    super.open();
    const { list } = this.ui, bag = BagModel.ins();
    // Object.keys gives strings, so they become numbers before they serve as item numbers; kinds
    // of which none are held drop out.
    const eggs = Object.keys(Conf.HatchEggData).map(Number).filter((no) => bag.getGoodsNumByNo(no) > 0);
    this.pit = pit;
    // Rarest first: rarities 2, 6, 4 become 6, 4, 2. Equal ones keep their order by number.
    list.rows.replaceAll(eggs.sort((a, b) => Conf.ItemData[b]!.Rare - Conf.ItemData[a]!.Rare));
    // Clears a choice from an earlier opening; the count has to be written afterwards, since it
    // reads this index.
    list.selectedIndex = -1;
    this.showCount();
  }

  private showCount() {
    this.ui.labCount.text = StringUtils.format(Lang.SPIRIT_HATCH_CHOOSE, this.ui.list.selectedIndex < 0 ? 0 : 1);
  }

  private hatch() {
    const { selectedItem: egg } = this.ui.list;
    // An empty list is told apart from a missing choice, so the tip fits the case.
    if (!this.ui.list.rows.length) Toast.popTip(Lang.SPIRIT_HATCH_NOT_ENOUGHT);
    else if (egg) SpiritCtrl.ins().sendHatchStartMsg(this.pit, egg);
    else Toast.popTip(Lang.SPIRIT_HATCH_PLEASE_CHOOSE);
  }
}
