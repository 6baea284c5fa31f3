/*
 * Gives the windows that raise a piece, plate or core their common frame: the thing, a list of
 * what changes, the costs and one button. A subclass passes its content to show and puts its
 * request into send, which runs after the window has closed and just when the costs are covered.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { PropItemInfo } from '../../records/PropItemInfo';
import type { CostInfo } from '../../ui/cost/Cost';
import { across, onPaper } from '../../ui/kit/look';
import type { SoulStep } from './ShenPoAttributeItem';

const ROW = 48;
/**
 * What the window needs besides its rows: 486 above and below the inset, 20 for the margins of the
 * list, and 14 to spare.
 */
const AROUND = 520;
const MOST_ROWS = 7;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, parts: {
      item: { is: 'BasePropItemBigWithName', midX: 0, top: 88 },
      inset: {
        is: 'Inset', ...across, top: 280, bottom: 206, parts: {
          scroll: {
            is: 'ListBox', left: 8, right: 8, top: 10, bottom: 10, parts: { list: { is: 'List', rowClass: 'ShenPoAttributeItem', reuse: false, column: {} } },
          },
        },
      },
      costs: { is: 'CostRows', midX: 0, bottom: 136 },
      MaxLv: { is: 'Label', ...onPaper.good, midX: 0, bottom: 74, text: '已达最高等级' },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 36, label: '提 升' },
    },
  },
} satisfies Parts;

/** What a window shows that raises something of a soul disk. */
interface Rise {
  thing: PropItemInfo | undefined;
  steps: readonly SoulStep[];
  costs: readonly CostInfo[];
  isMax: boolean;
}

/** Raises something of a soul disk by a step, and closes. Also when something is short: then the ways to it open. */
export abstract class SoulRiseWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    const { btnSure, costs } = this.ui;
    this.setTitle(this.winName);
    this.addTouchEvent(btnSure, () => {
      // Asked while the window is still open, as the costs are its own part.
      const isPaid = !costs.firstShort();
      this.closeSelf();
      if (isPaid) this.send();
    });
  }

  protected abstract send(): void;

  protected show({ thing, steps, costs, isMax }: Rise): void {
    const { groupBg, item, list, MaxLv, btnSure } = this.ui;
    item.data = thing;
    list.rows.replaceAll(steps);
    this.ui.costs.show(costs);
    MaxLv.visible = isMax;
    btnSure.visible = !isMax;
    // Three steps give 520 + 3 * 48 = 664. From seven on it stays at 856 and the list scrolls.
    groupBg.height = AROUND + Math.min(steps.length, MOST_ROWS) * ROW;
  }
}
