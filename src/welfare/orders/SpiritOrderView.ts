/*
 * Splits the page it extends into two tabs, levels and tasks, that share one skin. `showTab`
 * changes between them and `showParts` sets what is seen, from `tab` and `hasNode`. The levels
 * come in through `showLevels`, while the task views are made when their tab is first shown. When
 * the tasks run out, `tasksOver` asks for the round, and the answer passes through `showRound`,
 * which then asks for the new tasks.
 */
import type { Parts, Ui } from '../../engine';
import type { sent } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { DateUtils } from '../../framework/util/DateUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { Span } from '../../framework/util/timeStyles';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { levelOrderSkin, NODE_ROW, nodeRow } from '../../ui/order/levelOrderSkin';
import type { OrderRow } from '../../ui/order/OrderRow';
import { SSOH } from '../../ui/order/SSOH';
import { TaskCtrl } from '../task/TaskCtrl';
import { SpiritTaskView } from './SpiritTaskView';
import { StarSoulOrderCtrl } from './StarSoulOrderCtrl';
import { StarSoulOrderModel } from './StarSoulOrderModel';
import { StarSoulOrderView } from './StarSoulOrderView';

const TASKS = 1;
const TASK_TYPES = [44, 45];
/** The red points of both tabs. */
const REDS = [[25201, 25202], [25204, 25205]];

const skin = {
  ...levelOrderSkin('SpiritOrderItemView'),
  nodeRow: { is: 'SpiritOrderItemView', ...nodeRow },
} satisfies Parts;

/** The page of the order of spirits: its levels, and the tasks that fill them. */
export class SpiritOrderView extends StarSoulOrderView {
  static override skin: object = skin;
  protected override readonly saleRed: number = 25206;
  protected override readonly hasLock: boolean = false;
  /**
   * No tab yet: -1 equals neither index, so the first `showTab` is never taken for a repeat.
   */
  private tab = -1;
  /** Is there a level worth more than the others still to come? */
  private hasNode = false;
  /** The tasks have run out of time: new ones come with the next round. */
  private isTaskOver = false;

  /**
   * The same parts under the type of this page's skin. The cast checks nothing at run time, so the
   * skin has to hold what is read here.
   */
  get own() {
    return this.ui as unknown as Ui<typeof skin>;
  }

  /** How much room the tasks have. */
  get scrTaskHeight(): number {
    return this.own.scrTask.height;
  }

  override onAdded(): void {
    const { tabs } = this.own, model = StarSoulOrderModel.ins(), red = RedPointModel.ins();
    // A page that is added again starts over: without the reset `showTab` could return early, and
    // the emptied group makes it build the task views anew.
    this.tab = -1;
    this.own.grpTask.clear();
    super.onAdded();
    tabs.rows.replaceAll(Lang.SPIRIT_ORDER_TAB.map((title, i) => ({ title, redArr: REDS[i] })));
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTab(data));
    this.observe(model.postTaskTimeOut, this.tasksOver);
    feature('TavernModel')?.onEv('REFRESH_TAVERN_MAIN', this.refreshTasks, this);
    // The last tab with a red point wins, so the tasks open if both have one. With none the result
    // is -1, which becomes 0, the levels.
    this.showTab(Math.max(0, REDS.findLastIndex((reds) => red.checkArrRP(reds))));
  }

  protected override timeText(left: number): string {
    return DateUtils.getFormatBySecond(left, Span.DAYS_OR_CLOCK);
  }

  protected override showRound(info: Pick<sent.soulwar.S2c_MainUi, 'act_type' | 'end_time'>): void {
    super.showRound(info);
    // The round is told for other orders and on other occasions too. New tasks are asked for only
    // if this order's had run out, and the flag is cleared so that it happens once.
    if (info.act_type !== this.type || !this.isTaskOver) return;
    this.isTaskOver = false;
    this.refreshTasks();
  }

  protected override showLevels(rows: readonly OrderRow[]): void {
    const { type } = this, row = rows[0], model = StarSoulOrderModel.ins(), level = model.getLv(type);
    // Rows of another order are passed over, and so is an empty list, whose missing first row has
    // no type.
    if (row?.type !== type) return;
    const { labScore, bar, labPrice, nodeRow } = this.own, { ShowReward = 0, ShowMoney = 0 } = SSOH.getCfg(model.rounds, type) ?? {};
    labScore.text = `${level}级`;
    SSOH.setBarUI(type, level, model.getExp(type), bar);
    labPrice.text = row.IsBuyHigh ? '' : `${ShowMoney}元`;
    this.showPreview(ShowReward, '');
    const node = rows.find(({ Id }) => Id === SSOH.getCurNodeLv(type, model.rounds, level));
    // The copy changes `Index` and `isLast` for the single row below the list and leaves the row
    // in the list as it is.
    if (node) nodeRow.data = { ...node, Index: 0, isLast: true };
    // Has to be known before `showParts` decides on the lower row, and `fitList` reads it for the
    // room of the list.
    this.hasNode = !!node;
    this.showHigh(row.IsBuyHigh);
    this.showParts();
    this.showRows(rows);
  }

  protected override showWays(): void {
    this.showTab(TASKS);
  }

  protected override buyHigh(): void {
    Vopen('SpiritOrderBuyWinView', StarSoulOrderModel.ins().rew, this.type);
  }

  protected override paid(): void {
    // The payment itself brings no levels here, so the order is asked for again.
    Vclose('SpiritOrderBuyWinView');
    StarSoulOrderCtrl.ins().sendRewMsg(this.type);
  }

  /** The level that is shown below the list takes its room there. */
  protected override fitList(): void {
    this.ui.scroll.bottom = this.hasNode ? NODE_ROW : 0;
  }

  private showTab(tab: number) {
    if (tab === this.tab) return;
    this.tab = tab;
    this.own.tabs.selectedIndex = tab;
    this.showParts();
    // Going back to the levels asks for them anew, while the part below is for the tasks alone.
    if (tab !== TASKS) return this.ask();
    const { grpTask, scrTask } = this.own;
    // The views stay in the group when the tab changes, so they are made only if it is empty.
    if (!grpTask.count) {
      for (const type of TASK_TYPES) grpTask.add(new SpiritTaskView(type)).onAdded();
    }
    EuiUtils.stopTo0(scrTask);
  }

  private showParts() {
    const { head, scroll, nodeRow, scrTask, btnGo } = this.own, isTasks = this.tab === TASKS;
    head.visible = !isTasks;
    // It leads to the tasks.
    btnGo.visible = btnGo.inLayout = !isTasks;
    // The list is made clear and not hidden, so its touches must be turned off as well, or unseen
    // rows would take the taps meant for the tasks.
    scroll.alpha = isTasks ? 0 : 1;
    scroll.touchable = scroll.childrenTouchable = !isTasks;
    nodeRow.visible = !isTasks && this.hasNode;
    scrTask.visible = isTasks;
  }

  private tasksOver(type: number) {
    if (type !== this.type) return;
    this.isTaskOver = true;
    // `isTaskOver` is set first, as the answer to this request is what `showRound` checks it for.
    StarSoulOrderCtrl.ins().sendMainMsg(type);
  }

  private refreshTasks() {
    // Behind the levels nothing is asked for, even when the tavern reports a change.
    if (this.tab === TASKS) for (const type of TASK_TYPES) TaskCtrl.ins().requestTaskInfo(type);
  }
}
