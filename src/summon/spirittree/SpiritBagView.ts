/*
 * Shows the spirits of the bag in a grid that is filled up with empty cells. The list is built
 * again when the window opens, when its scroll box changes size and after an upgrade, a release or
 * a reset. From here the player gets to the release of many spirits at once, and can turn off the
 * red points for upgrades in the bag.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { BagItemInfo } from '../../records/BagItemInfo';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritBagResolveWin } from './SpiritBagResolveWin';
import { SpiritTreeHelper } from './SpiritTreeHelper';
import { SpiritTreeModel } from './SpiritTreeModel';

/**
 * Must agree with the columns of the grid in the skin, or the last line would not be filled
 * evenly.
 */
const COLUMNS = 5;
const CELL = 96;
/** So many are there for each line that is seen. */
const EACH_LINE = 4;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 752, parts: {
      scroll: { is: 'ListBox', left: 30, right: 30, top: 84, bottom: 190, parts: {
        list: { is: 'List', rowClass: 'SpiritBagItem', grid: { columns: 5, gap: 18, gapY: 14, pad: { left: 6, top: 8, bottom: 8 } } },
      } },
      ckHide: { is: 'Check', left: 36, bottom: 122, label: '不显示背包灵宠的升星红点' },
      btnOneKey: { is: 'BlueButton', midX: 0, bottom: 30, label: '一键分解' },
    },
  },
} satisfies Parts;

/** The spirits that do not stand on the tree. */
export class SpiritBagView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_lcbb_ysz_png';

  override initUI(): void {
    super.initUI();
    const { btnOneKey, ckHide, scroll } = this.ui, model = SpiritTreeModel.ins();
    this.addTouchEvent(btnOneKey, () => Vopen(SpiritBagResolveWin));
    this.addEUIEvent(ckHide, 'change', () => {
      // The setting is stored before the news goes out, so whoever listens already reads the new
      // value.
      SpiritTreeHelper.updHideBagUpstarRedState(ckHide.selected);
      model.postUpdBagUpstarRed();
    });
    // The number of empty cells depends on the height of the box, so a new size needs a new count.
    this.addEUIEvent(scroll, 'resize', this.showSpirits);
    for (const news of [model.postUpStarBack, model.postDelElfBack, model.postResetElf]) this.observe(news, this.showSpirits);
  }

  override open(): void {
    super.open();
    this.ui.ckHide.selected = SpiritTreeHelper.getHideBagUpstarRedState();
    this.showSpirits();
  }

  /** Empty cells fill the window, or the last line. */
  private showSpirits() {
    const { list, scroll } = this.ui, spirits = Object.values(SpiritTreeModel.ins().getSpiritBagMap()).sort(SpiritHelper.spSort);
    // A height of 478 gives 5 lines and room for 5 * 4 = 20 cells. With 12 spirits 8 empty cells
    // follow; with 23 the count is rounded up to 25, so 2 follow.
    const room = Math.ceil(scroll.height / CELL) * EACH_LINE;
    const cells = spirits.length <= room ? room : Math.ceil(spirits.length / COLUMNS) * COLUMNS;
    // There are at least as many cells as spirits in both cases, so the length can't be negative.
    list.rows.replaceAll([...spirits, ...Array.from({ length: cells - spirits.length }, () => new BagItemInfo())]);
  }
}
