/*
 * Holds the four task pages in one window below a tab bar. Tabs, pages and red dots are matched by
 * position alone, so `Lang.TASK_TAB`, `REDS` and the list of pages must keep the same order. A tap
 * on the bar and a call to `open` both go through `showTab`, which moves the bar and the page
 * together.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import { ComPopTabTitleItem } from '../../ui/tab/ComPopTabTitleItem';
import { AchieTaskView } from './AchieTaskView';
import { AdvanceTaskView } from './AdvanceTaskView';
import { DayTaskView } from './DayTaskView';
import { WeekTaskView } from './WeekTaskView';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1110, parts: {
      cmnTab: { is: 'ComPopTabBar', midX: 0, top: 78, width: 632 },
      viewGroup: { is: 'Group', left: 24, right: 24, top: 158, bottom: 26 },
    },
  },
} satisfies Parts;

const REDS = [10001, 10002, 10003, 10004];
const ADVANCE = 3;

/** Tasks of the day and of the week, achievements, and the tasks of later modes. */
export class BasicTaskView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_renwu_ysz_png';

  override initUI(): void {
    super.initUI();
    const { cmnTab, viewGroup } = this.ui;
    this.setTabParent(viewGroup);
    for (const page of [DayTaskView, WeekTaskView, AchieTaskView, AdvanceTaskView]) this.addTabPane(page);
    cmnTab.setData({
      val: Lang.TASK_TAB.map((title, index) => {
        // Only the last tab waits for a function to open; for the others the spread of `false`
        // adds nothing.
        return { title, index, redNo: REDS[index], ...(index === ADVANCE && { fundId: Func.ADVANCE_TASKS }) };
      }),
      rendererCls: ComPopTabTitleItem,
      callBack: ({ index }) => this.showTab(index),
    });
  }

  /**
   * Other code can open a certain page: 3 leads to the advance tasks, and no index to those of the
   * day.
   */
  override open(index = 0): void {
    super.open();
    this.showTab(index);
  }

  private showTab(index: number) {
    this.ui.cmnTab.setTabIndex(index);
    this.showTabView(index);
  }
}
