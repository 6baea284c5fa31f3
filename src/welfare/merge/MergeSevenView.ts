/*
 * Shows seven days of goals, the tabs of the chosen day, and a bar of points with boxes to open.
 * The model holds the server's state, while the window itself remembers only the chosen day and
 * the boxes it has made. Choosing a day rebuilds the tabs, and choosing a tab refills the list of
 * goals. Changes from the server redraw goals and boxes separately, without moving the player to
 * another day or tab.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { MergeRewBox } from '../../ui/rank/MergeRewBox';
import { across, full, onPaper, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { helpButton } from './eventSkin';
import { MergeHelper, MergeType } from './MergeHelper';
import type { GoalDay } from './MergeSevenTab';
import type { GoalTab } from './MergeSevenTab2';
import { MergeWinBase } from './MergeWinBase';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1180, title: '七日目标', parts: {
      grpHead: {
        is: 'Group', ...across, top: 66, height: 150, childrenTouchable: false, parts: {
          imgBg: { is: 'Picture', ...full },
          groupEffect: { is: 'Group', x: -20, y: -245 },
          imgBanner: { is: 'Picture', left: 28, top: 24 },
          labTime: { is: 'Label', ...onPicture.body, size: 22, left: 28, bottom: 16 },
        },
      },
      btnHelp: helpButton,
      bar: { is: 'Bar', left: 62, top: 268, width: 500, height: 24, colour: 'gold', showText: false },
      imgVal: { is: 'Picture', left: 30, top: 246, width: 68, height: 68, source: 'kit/slot' },
      labVal: { is: 'Label', ...onPaper.heading, left: 30, width: 68, alignX: 'middle', top: 264 },
      grpBoxes: { is: 'Group', left: 0, top: 172, width: 660, height: 184 },
      listDay: { is: 'List', rowClass: 'MergeSevenTab', midX: 0, top: 366, row: { gap: 5 } },
      tabs: { is: 'MegerSevenTabBar', midX: 0, top: 486 },
      scroll: { is: 'ListBox', ...across, top: 560, bottom: 28, parts: {
        list: { is: 'List', rowClass: 'MergeSevenItem', column: { gap: 10, pad: { top: 2 } } },
      } },
    },
  },
} satisfies Parts;

const TITLES = [1, 2, 3, 4, 5, 6, 7].map((day) => `MERGE_SEVEN_TAB${day as 1 | 2 | 3 | 4 | 5 | 6 | 7}` as const);
/** Between these points the bar is half as fast: the last box is wider. */
const [SLOW_FROM, SLOW_TO] = [40, 50];
/** The last box is larger than the others. */
const USUAL = { width: 103, y: 58, scale: 1 } as const;
/**
 * The scale is the ratio of the two widths, so a box 103 wide comes out 126 wide, which is the
 * width used to place it.
 */
const LAST = { width: 126, y: 37, scale: 126 / 103 } as const;

/** Each of seven days unlocks goals; reaching them opens boxes. */
export class MergeSevenView extends MergeWinBase<typeof skin> {
  static override skin: object = skin;
  protected readonly type = MergeType.GOALS;
  private day = 1;
  private boxes: MergeRewBox[] = [];

  override initUI(): void {
    super.initUI();
    this.setHelpId = 224;
    const { listDay } = this.ui, { model } = this;
    this.addEUIEvent(listDay, 'selected', ({ data }) => this.chooseDay(data));
    this.setBgEft('hfhd_hefumubiao_dengji', 320, 320);
    this.refreshOn(this.showPage, model.postViews, model.postSeven);
    // No entrance run here: the goals are already on screen and merely changed.
    this.observe(model.changeTaskState, () => this.showGoals(false));
    this.observe(model.changeSevenVal, () => this.showBoxes());
  }

  private showPage() {
    const { curDay } = this.model, { listDay } = this.ui;
    // `curDay` stays 0 until the page has come, and the frame needs the event's look. Both
    // messages lead here, so the later one draws.
    if (!curDay || !this.showFrame()) return;
    const isFirst = !listDay.rows.length;
    // With a `curDay` of 3, the indexes 0 to 2 are open, which are days 1 to 3.
    listDay.rows.replaceAll(TITLES.map((_, i): GoalDay => ({ day: i + 1, isOpen: i < curDay })));
    // Marks the day kept in `day`, so a new page does not throw the player back to the first.
    listDay.selectedIndex = this.day - 1;
    // Tabs are built with the first page only; building them on later ones would play the entrance
    // again.
    if (isFirst) this.showTabs();
    this.showBoxes();
  }

  /**
   * The list counts from 0 and `day` from 1. With a `curDay` of 3, index 3 is day 4 and still
   * locked: the list's selection is put back to the day on show and a hint appears.
   */
  private chooseDay(index: number) {
    if (index === this.day - 1) return;
    if (index >= this.model.curDay) {
      this.ui.listDay.selectedIndex = this.day - 1;
      return Toast.popTip(Lang.LOCKNOTIME);
    }
    this.day = index + 1;
    this.showTabs();
  }

  private showTabs() {
    const { day } = this, titles = Lang[TITLES[day - 1]!];
    const val = titles.map((title, index): GoalTab => ({ title, index, day, task: index + 1 }));
    // The tab bar hands over the index tapped; the call below has none and takes the bar's own
    // selection, so it must follow `setData`.
    this.ui.tabs.setData({ val, callBack: ({ index }) => this.showGoals(true, index) });
    this.showGoals(true);
  }

  /** A tab without goals leaves those that are there. */
  private showGoals(comesIn: boolean, tab = this.ui.tabs.selectIndex) {
    // `getTaskList` counts tabs from 1, the bar from 0.
    const goals = this.model.getTaskList(this.day, tab + 1);
    if (goals.length) this.fillList(this.ui.list, MergeHelper.sortTaskList(goals), comesIn);
  }

  private showBoxes() {
    const { model, ui: { bar, labVal, grpBoxes } } = this, { sevenVal } = model;
    // Sorted by points on a copy, because the last row must be the dearest: it sets the bar's
    // maximum and gets the larger look.
    const rows = model.boxCfg.toSorted((a, b) => a.Condition - b.Condition), reds = MergeHelper.getSevenBoxReds();
    bar.max = rows.at(-1)?.Condition ?? 0;
    // 46 points put the bar at 40 + 6 / 2 = 43, while the label still says 46.
    bar.value = sevenVal >= SLOW_FROM && sevenVal <= SLOW_TO ? SLOW_FROM + (sevenVal - SLOW_FROM) / 2 : sevenVal;
    labVal.text = `${sevenVal}`;
    // Boxes are made anew only when their number changes; otherwise the same ones get new data.
    if (this.boxes.length !== rows.length) {
      grpBoxes.clear();
      this.boxes = rows.map(() => grpBoxes.add(new MergeRewBox()));
    }
    rows.forEach(({ BoxNo, RewardNo, Condition }, i) => {
      // With five boxes on a bar 500 wide at scale 1, the first stands at 100 - 103 + 25.75 + 91 =
      // 113.75 and the last at 500 - 126 + 31.5 + 91 = 496.5.
      const { width, y, scale } = i === rows.length - 1 ? LAST : USUAL, x = ((bar.width * bar.scaleX) / rows.length) * (i + 1) - width + width / 4 + 91;
      const box = Object.assign(this.boxes[i]!, { x, y, scale });
      const state = model.getBoxState(BoxNo, Condition);
      box.data = { type: 1, no: BoxNo, rewId: RewardNo, state, condition: Condition, isRed: !!reds[BoxNo] };
    });
  }
}
