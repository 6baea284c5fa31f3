/*
 * Shows the order on two tabs, the levels with their rewards and the tasks. Opening the rewards
 * tab requests the order; the answer goes into LuxuryGiftModel, which showOrder observes and draws
 * from. The fields tab and hasNode decide in showParts what is visible, so both are set before it
 * runs.
 */
import type { Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { DAY } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RoleModel } from '../../role/RoleModel';
import { onPicture } from '../../ui/kit/look';
import { levelOrderSkin, NODE_ROW, nodeRow } from '../../ui/order/levelOrderSkin';
import { OrderPane } from '../../ui/order/OrderPane';
import { Toast } from '../../ui/toast/Toast';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';
import { LuxuryGiftModel } from './LuxuryGiftModel';
import { PfOrderTaskView } from './PfOrderTaskView';

const REWARDS = 0;
const TASKS = 1;

const skin = {
  ...levelOrderSkin('PfOrderItem'),
  labDesc: { is: 'Label', ...onPicture.note, size: 20, left: 214, top: 26, width: 150, lineGap: 4 },
  nodeRow: { is: 'PfOrderHightShowItem', ...nodeRow },
} satisfies Parts;

/** The levels of the order of all platforms with what they bring, and the tasks that fill them. */
export class PfOrderPane extends OrderPane {
  static override skin: object = skin;
  protected override readonly hasLock: boolean = false;
  /**
   * -1 matches no tab, so the first showTab after adding gets past its check for an unchanged tab.
   */
  private tab = -1;
  private hasStood = false;
  /** Is there a level worth more than the others still to come? */
  private hasNode = false;

  /**
   * The same ui object, typed with this pane's own skin, which has parts that the base class does
   * not declare.
   */
  get own() {
    return this.ui as unknown as Ui<typeof skin>;
  }

  protected override built(): void {
    const { banner, imgOrder, btnBuy } = this.own;
    banner.source = 'ui2/welfare/platform_order.jpg';
    banner.title = `${LuxuryGiftHelp.getBaseCfg().OrderName}${Lang.ZHANLINGSTRING}`;
    this.own.labDesc.text = Lang.LUXURY_ORDER_DESC;
    imgOrder.source = 'icon/item/9068.png';
    btnBuy.label = Lang.REWARDORDERLABEL3;
  }

  override onAdded(): void {
    super.onAdded();
    const { tabs, btnBuy, btnBuyLv, btnGo, grpTask } = this.own;
    const { BuyLeftDay, BuyGradeRed, ComRewardRed, HighRewardRed, TaskRed } = LuxuryGiftHelp.getBaseCfg();
    const reds = [[ComRewardRed, HighRewardRed], [TaskRed]];
    tabs.rows.replaceAll(Lang.LUXURY_ORDER_TAB.map((title, i) => ({ title, redArr: reds[i] })));
    // The table counts in days, the comparison in seconds: 3 days become 259200.
    this.sellsLevelsAt = BuyLeftDay * DAY;
    this.tab = -1;
    this.hasStood = false;
    // Old task views go, since showTab builds new ones only when the group is empty.
    grpTask.clear();
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.showTab(data));
    this.addTouchEvent(btnBuy, () => Vopen('PfOrderBuyWinView', LuxuryGiftModel.ins().rewList, LuxuryGiftHelp.type));
    this.addTouchEvent(btnBuyLv, () => this.buyLevels());
    this.addTouchEvent(btnGo, () => this.showTab(TASKS));
    this.observeServerRedPoint(btnBuyLv, BuyGradeRed);
    this.observe(LuxuryGiftModel.ins().getOrderRewardUI, this.showOrder);
    // A payment closes the purchase window, also when it was opened from a row of the list.
    RoleModel.ins().onEv('CHONGZHI', () => Vclose('PfOrderBuyWinView'), this);
    // Comes after the observer is registered, because it sends the request whose answer showOrder
    // draws.
    this.showTab(REWARDS);
  }

  protected override timeText(left: number): string {
    const time = DateUtils.getFormatBySecond(left, Span.DAYS_OR_CLOCK);
    return Lang.PASSINVESTTIMEDES1 + StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.DARK_COMMON_GREEN, time);
  }

  /** The level that is shown below the list takes its room there. */
  protected override fitList(): void {
    this.ui.scroll.bottom = this.hasNode ? NODE_ROW : 0;
  }

  private showTab(tab: number) {
    if (tab === this.tab) return;
    const { tabs, scrTask, grpTask } = this.own;
    this.tab = tabs.selectedIndex = tab;
    this.showParts();
    // Every switch back to the rewards asks again, so points earned by tasks show up in level and
    // bar.
    if (tab === REWARDS) return LuxuryGiftCtrl.ins().getOrderRewardUI();
    // The task views are built on the first visit to their tab, daily ones before those of the
    // season, and kept for later visits.
    if (!grpTask.count) for (const isDaily of [true, false]) grpTask.add(new PfOrderTaskView(isDaily)).onAdded();
    EuiUtils.stopTo0(scrTask);
  }

  private showOrder() {
    const { labScore, bar, labPrice, nodeRow: node } = this.own;
    const { mainData, rewList, level, curExp, index, isHigh } = LuxuryGiftModel.ins();
    const { ShowReward, ShowMoney } = LuxuryGiftHelp.getCfg(), most = LuxuryGiftHelp.getMaxGrade(), isFull = level >= most;
    this.showTime(mainData!.end_time, () => LuxuryGiftCtrl.ins().getOrderRewardUI());
    labScore.text = `${level}级`;
    // At the highest level the bar stands at 1 of 1 with words in place of numbers, and no points
    // for a further level are looked up.
    bar.textOf = isFull ? () => '已满级' : null;
    bar.max = isFull ? 1 : LuxuryGiftHelp.getGradeExp(level);
    bar.value = isFull ? 1 : curExp;
    labPrice.text = isHigh ? '' : `${ShowMoney}元`;
    this.showPreview(ShowReward, '');
    // The first level above the present one that is marked IsHigh. When none is left the row keeps
    // its old data and is hidden through hasNode.
    const next = rewList.find(({ Id, IsHigh }) => IsHigh && Id > level);
    if (next) node.data = next;
    this.hasNode = !!next;
    this.showHigh(isHigh);
    this.showParts();
    for (const row of rewList) row.toIndex = isFull ? most - 1 : index;
    // The second argument is true only for the first answer since the pane was added; a later one,
    // as after a claim, passes false.
    this.showRows(rewList, !this.hasStood);
    this.hasStood = true;
  }

  private showParts() {
    const { btnGo, head, scroll, nodeRow: node, scrTask } = this.own, isTasks = this.tab === TASKS;
    btnGo.visible = head.visible = !isTasks;
    // Alpha 0 only makes the list unseen, so touch is switched off with it; otherwise it could
    // catch taps meant for the tasks.
    scroll.alpha = isTasks ? 0 : 1;
    scroll.touchable = scroll.childrenTouchable = !isTasks;
    node.visible = !isTasks && this.hasNode;
    scrTask.visible = isTasks;
  }

  private buyLevels() {
    // The red point goes at the first tap, even if the highest level is reached and only a hint
    // appears.
    RedPointCtrl.ins().sendDelRPMsg(LuxuryGiftHelp.getBaseCfg().BuyGradeRed);
    if (LuxuryGiftModel.ins().level >= LuxuryGiftHelp.getMaxGrade()) Toast.popTip(Lang.HERO_UP_MAX_GRADE);
    else Vopen('PfOrderExpWin', 1, LuxuryGiftHelp.type);
  }
}
