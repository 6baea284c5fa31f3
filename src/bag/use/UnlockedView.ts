/*
 * Shows one item with its name and text and a button that closes the window. It opens with an item
 * number alone and takes the rest from the config. The views for bubbles, privileges and
 * adornments extend it without adding anything, so a change here reaches all three.
 */
import type { Parts } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 460, title: '已解锁', parts: {
      item: { is: 'BasePropItemBig', midX: 0, top: 96 },
      labName: { is: 'Label', ...onPaper.heading, midX: 0, top: 236 },
      labInfo: { is: 'Label', ...onPaper.body, midX: 0, top: 286, maxWidth: 560 },
      btnOk: { is: 'GoldButton', midX: 0, bottom: 30, label: '知道了' },
    },
  },
} satisfies Parts;

/** Shows what an item has unlocked. */
export class UnlockedView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnOk, this.closeSelf);
  }

  override open(no: number): void {
    super.open();
    const { item, labName, labInfo } = this.ui;
    const row = Conf.ItemData[no];
    // A number without a config row closes the window at once, before any field of the row is
    // read.
    if (!row) return this.closeSelf();
    item.data = PropItemInfo.createCfgItem(no, 1, false);
    labName.text = row.ItemName;
    ColorUtil.setColorByQuality(labName, row.Rare);
    labInfo.text = row.Info;
  }
}
