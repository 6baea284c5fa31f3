/*
 * Shows the bones that can be given up, counts the chosen ones against the number needed, and
 * tells its opener on closing whether the choice was confirmed. open stores the terms and fills
 * the list; a tap passes through choose to MYZLModel, and showList refills the rows when the model
 * reports setUpRareSelectDatas. putInFunc gets a boolean alone: the opener reads the chosen bones
 * from the model and checks itself whether they are enough.
 */
import type { Parts, RowTap } from '../../engine';
import { ItemGetWayViewMYZL } from '../../bag/ways/ItemGetWayViewMYZL';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MYZLBagView } from './MYZLBagView';
import { MYZLModel } from './MYZLModel';
import type { MYZLUpStonePutInRender } from './MYZLUpStonePutInRender';

const TAP = 100;

export const MYZLUpStonePutInSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 860, parts: {
      labCount: { is: 'Label', ...onPaper.strong, midX: 0, top: 82 },
      scroll: {
        is: 'ListBox', left: 26, right: 26, top: 128, bottom: 128, parts: {
          list: { is: 'List', rowClass: 'MYZLUpStonePutInRender', grid: { columns: 5, gap: 11, gapY: 12, pad: { top: 6, bottom: 8 } } },
        },
      },
      btnPutIn: { is: 'GoldButton', midX: 0, bottom: 30, label: '放 入' },
    },
  },
} satisfies Parts;

/** The player chooses the bones that go when another one rises. The selection itself lies in the model. */
export class MYZLUpStonePutInView extends BaseWin<typeof MYZLUpStonePutInSkin> {
  static override skin: object = MYZLUpStonePutInSkin;
  override background = true;
  override showStyle = 3;
  override titNameSource = 'img_sxcc_biaoti2_png';
  items: readonly BagItemInfo[] = [];
  /** So many are needed, each of this star or a higher one. */
  maxLen = 0;
  /**
   * Serves the text of the count here; raiseBone has already sorted out the bones with a lower
   * star.
   */
  minStar = 1;
  /** Where more of them come from is said of this item. */
  jumpItemNo = 0;
  putInFunc: ((isSaved: boolean) => void) | null = null;
  isSaved = false;

  override initUI(): void {
    super.initUI();
    const { list, btnPutIn } = this.ui;
    this.addTouchList(list, this.choose);
    this.addTouchEvent(btnPutIn, () => {
      // close hands this flag on, so it must be set before the window closes.
      this.isSaved = true;
      this.closeSelf();
    });
    this.observe(MYZLModel.ins().setUpRareSelectDatas, this.showList);
  }

  override open(
    items: readonly BagItemInfo[], chosen: readonly BagItemInfo[], maxLen: number, minStar: number, jumpItemNo: number,
    putInFunc: (isSaved: boolean) => void,
  ): void {
    super.open();
    // showCount and the cells read maxLen, so the terms are stored first. The items are copied
    // because sort works in place, and isSaved is reset so that an earlier confirmation does not
    // count again.
    Object.assign(this, { items: [...items].sort(MYZLBagView.sortFunc), maxLen, minStar, jumpItemNo, putInFunc, isSaved: false });
    this.showCount(chosen.length);
    EuiUtils.setPlayRunZoomIn<BagItemInfo | null>(this.ui.list, this.items);
    this.showList();
    this.ui.scroll.scrollY = 0;
  }

  override close(): void {
    super.close();
    const { putInFunc, isSaved } = this;
    // Cleared before the call, so that a second close, even one set off by the callback, reports
    // nothing.
    this.putInFunc = null;
    putInFunc?.(isSaved);
  }

  private showList() {
    // The null at the end becomes the cell that leads to more bones. All rows are replaced because
    // one choice can lock or free the others.
    this.ui.list.rows.replaceAll([...this.items, null]);
  }

  private choose({ item, row }: RowTap<BagItemInfo | null>) {
    SoundMgr.ins().playSoundById(TAP);
    if (!item) {
      // isSaved is still false here, so leaving for more bones counts as cancelling.
      this.closeSelf();
      return ItemGetWayViewMYZL.showView(this.jumpItemNo);
    }
    const tips = (row as MYZLUpStonePutInRender).getLockedTips();
    if (tips) Toast.popTip(tips);
    else this.showCount(MYZLModel.ins().onSelectDataHandle(item).arr.length);
  }

  private showCount(count: number) {
    const { maxLen, minStar } = this;
    // Red below the number needed and green from it on: 1 of 2 is red, 2 of 2 is green.
    const colour = count >= maxLen ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    this.ui.labCount.runs = TextFlow(StringUtils.format(Lang.NCIRCLE_PUTIN_NEED_TIPS, colour, count, maxLen, maxLen, minStar));
  }
}
