/*
 * Runs the bounty board. A press sends a request through RewardTaskCtrl, and when RewardTaskModel
 * reports a new list, showBoard redraws everything from its taskList and mainData. The smaller
 * show methods also run alone when points, bag or grade change. A purchase, a new day, a reconnect
 * or a changed privilege makes the view ask for the data again instead of working it out here. A
 * timer started in initUI ticks each second until close removes it.
 */
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GuideCtrl } from '../../main/guide/GuideCtrl';
import { GuideModel } from '../../main/guide/GuideModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { PrivilegeShopHelper } from '../../shop/privilege/PrivilegeShopHelper';
import { PrivilegeShopModel } from '../../shop/privilege/PrivilegeShopModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { LimitActivateModel } from '../limited/LimitActivateModel';
import { RewardTaskCtrl } from './RewardTaskCtrl';
import { RewardTaskHelper } from './RewardTaskHelper';
import type { RewardTaskItem } from './RewardTaskItem';
import { BountyStatus, RewardTaskModel } from './RewardTaskModel';
import { RewardTaskSkin } from './RewardTaskSkin';

const GROWS = 3;
const RULE = 3;
const QUICK_RED = 11502;
/** The lesson of the board, and the task that it takes up. */
const LESSON = 2901;
const TAUGHT = 40004;
const PRIVILEGES: readonly number[] = [RoleAttr.PrivilegeHight, RoleAttr.PrivilegeLuxury];
const { setVisibleAndLayout } = DisplayUtils;

/** The bounty board: heroes go out for hours, and come back with a reward. */
export class RewardTaskView extends BaseWin<typeof RewardTaskSkin> {
  static override skin: object = RewardTaskSkin;
  static override readonly funcId = Func.REWARD_TASKS;
  override showStyle = GROWS;
  override titNameSource = 'img_biaoti_xsrw_ysz_png';
  /**
   * Set by the first showBoard, because the lesson can be judged only once the tasks are known.
   */
  private hasAskedGuide = false;

  override initUI(): void {
    super.initUI();
    const { ui } = this, model = RewardTaskModel.ins(), role = RoleModel.ins();
    this.setBtnHelp(RULE);
    ui.comTopView.comMoneyBar.showBagItems([Conf.RTConf.ItemNo]);
    ui.btnFree.label = Lang.TREASURES_HUNT_REFRESH;
    ui.btnOneGet.label = Lang.HALFMON_HAS_BTN;
    ui.labEmpty.text = Lang.REWARD_TASK_TIP_DONE;
    ui.labGradeTitle.text = Lang.REWARD_TASK_GRADE_TIT;
    ui.imgPoints.source = role.getRoleImgByAttr(MoneyType.TaskIntegral) ?? null;
    // Hidden until the first showBoard, so that neither an empty board nor a wrong price shows
    // before the data is there.
    ui.labEmpty.visible = ui.btnFree.visible = ui.btnRefresh.visible = ui.btnOneGet.visible = ui.grpAuto.visible = false;
    this.addTouchEvent(ui.btnOneGet, () => RewardTaskCtrl.ins().sendOneGet());
    this.addTouchEvent(ui.grpGrade, () => Vopen('RewardTaskGradeView'));
    this.addTouchEvent(ui.cKAccept, () => RewardTaskCtrl.ins().sendSetAccept(ui.cKAccept.selected));
    this.addTouchEvent(ui.btnSetting, () => Vopen('RewardQuickView'));
    for (const button of [ui.btnFree, ui.btnRefresh]) this.addTouchEvent(button, this.refresh);
    this.observeServerRedPoint(ui.btnSetting, QUICK_RED);
    model.onEv('REFRESH_TASK_LIST', this.showBoard, this);
    model.onEv('REFRESH_GRADE', this.showGrade, this);
    // Tasks cost fewer points on some days.
    LimitActivateModel.ins().onEv('LIMIT_ACTIVE_UPDATE', () => this.showBoard(false), this);
    this.refreshOn(this.showPoints, ...role.on('EVENT_ATTR_UPDATE'));
    this.refreshOn(this.showRefresh, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
    // What a privilege brings and what a new day begins is on the board at once.
    const ctrl = RewardTaskCtrl.ins(), scene = GameSceneModel.ins(), back = scene.on('EVENT_RECONNECT_SUCESS');
    this.refreshOn(() => ctrl.sendRewardTaskInfo(), ...PrivilegeShopModel.ins().on('BUY'), ...scene.newDay, ...back);
    // After a reconnect the heroes who are out are asked for as well as the tasks.
    this.refreshOn(() => ctrl.sendDispatchHeroInfo(), ...back);
    // One that ends must promise nothing any more.
    role.onEv('EVENT_ATTR_UPDATE', ({ id }: { id: number }) => PRIVILEGES.includes(id) && ctrl.sendRewardTaskInfo(), this);
    TimerMgr.ins().doTimer(SECOND, 0, this.tick, this);
  }

  override close(): void {
    super.close();
    // Must name the same function and owner as doTimer in initUI, or the tick would outlive the
    // view.
    TimerMgr.ins().remove(this.tick, this);
  }

  // What is shown

  private showBoard(toTop = true) {
    const { ui } = this, { taskList, mainData } = RewardTaskModel.ins(), isOpen = ActivateUtils.checkIsOpen(Func.AUTO_ACCEPT);
    const isDone = taskList.some(({ Status }) => Status === BountyStatus.DONE);
    // One finished task is enough to give the left of the foot to btnOneGet, even if the automatic
    // start is open to the player.
    ui.grpAuto.visible = isOpen && !isDone;
    setVisibleAndLayout(ui.btnOneGet, isDone);
    if (isOpen) ui.cKAccept.selected = !!mainData.flag;
    ui.list.rows.replaceAll([...taskList]);
    if (toTop) EuiUtils.stopTo0(ui.scroll);
    ui.labEmpty.visible = !taskList.length;
    this.showPoints();
    this.showRefresh();
    this.showGrade();
    this.askGuide();
  }

  private showPoints() {
    const { barPoints } = this.ui, role = RoleModel.ins();
    const points = role.getAttrValue(RoleAttr.TaskIntegral), most = role.getAttrValue(RoleAttr.TaskIntegralMax);
    barPoints.max = most;
    // Only the bar is cut off at the limit; the text keeps the true number. 250 points of 240 fill
    // the bar and read 250/240.
    barPoints.value = Math.min(points, most);
    barPoints.textOf = () => `${points}/${most}`;
  }

  /** The button names what the next renewal costs, and what it brings for sure. */
  private showRefresh() {
    const { btnFree, btnRefresh, comSuperItem, comLuxuryItem } = this.ui, { refresh, item, advanced } = RewardTaskModel.ins().mainData;
    const { Refresh, ItemNo, Cost, ComPrivilegeId, AdvancedPrivilegeId } = Conf.RTConf;
    // An item is used before diamonds, and one is enough, so the cost is then 1. With Refresh at
    // 2, the counts 0 and 1 are free and 2 is the first that costs.
    const hasItem = BagModel.ins().getGoodsNumByNo(ItemNo) > 0, isFree = refresh < Refresh, cost = hasItem ? 1 : Cost;
    btnFree.visible = btnFree.red = isFree;
    btnRefresh.visible = !isFree;
    btnRefresh.icon = PropItemInfo.getSmallIconUrl(hasItem ? ItemNo : 'realyuanbao');
    btnRefresh.label = StringUtils.format(Lang.SHOP_REFRESH, cost);
    Object.assign(comSuperItem, { state: 'left', data: ComPrivilegeId });
    Object.assign(comLuxuryItem, { state: 'right', data: AdvancedPrivilegeId });
    if (isFree || !advanced) return;
    // The table pairs a number with a quality, and the coming renewal is item + 1: with item at 9
    // the pair for 10 is sought. Without such a pair the label keeps the plain price set above.
    const sure = PrivilegeShopHelper.getWishingPondDrawCnfByType(AdvancedPrivilegeId)?.Xuanshang?.find(([no]) => no === item + 1);
    if (sure) btnRefresh.label = `${cost} ${StringUtils.format(Lang.MUST, RewardTaskHelper.qualityOf(sure[1]))}`;
  }

  private showGrade() {
    const { ring, labGrade } = this.ui, { grade } = RewardTaskModel.ins().mainData;
    // Until a grade has arrived the head stays as it is.
    if (!grade) return;
    const { goals = [] } = grade;
    labGrade.text = `${grade.grade}`;
    ring.visible = goals.length > 0;
    // The share of goals reached, such as 1 of 4 = 0.25. Without goals the divisor is 1, because 0
    // / 0 would give NaN.
    ring.value = goals.filter(({ id, y }) => y >= Conf.RTGoals[id]!.Y).length / (goals.length || 1);
  }

  /** One timer for all that runs on the board. */
  private tick() {
    const { list } = this.ui;
    // Ended tasks are dealt with first; if endTasks reports some, the rows skip this second. An
    // index without a row object gives null and is passed over.
    if (!RewardTaskModel.ins().endTasks()) list.rows.items.forEach((_, i) => (list.rowAt(i) as RewardTaskItem | null)?.tick());
  }

  /** Who has taken that task up already needs no lesson. */
  private askGuide() {
    if (this.hasAskedGuide) return;
    this.hasAskedGuide = true;
    if (GuideModel.ins().currentId !== LESSON) return;
    const task = RewardTaskModel.ins().taskList.find(({ Id }) => Id === TAUGHT);
    // The lesson goes on only while its task is still on offer. Taken up, finished or not on the
    // board at all, it closes the lesson.
    if (task?.Status === BountyStatus.OFFERED) return;
    GuideCtrl.ins().guidelineFinish();
    GuideModel.ins().finish();
  }

  // New offers

  private refresh() {
    const { getIsRareTips } = RewardTaskModel.ins(), quality = RewardTaskHelper.qualityOf(Conf.RTConf.RareTips);
    // The renewal hangs on the callback, so a question that is closed sends nothing.
    if (getIsRareTips) ConfirmWin.showTips(StringUtils.format(Lang.REWARD_TASK_TIPS, quality), () => this.hintAndRefresh());
    else this.hintAndRefresh();
  }

  /** Once a player learns that tasks can start by themselves. */
  private hintAndRefresh() {
    // The key holds the player's Uid, so each role is told once for itself.
    const key = `RewardTaskQuickSet_${RoleModel.ins().getAttrValue(RoleAttr.Uid)}`, go = () => RewardTaskCtrl.ins().sendRefreshTask();
    // No hint if qualities are chosen already, if it was given before, or if grpAuto is hidden,
    // which is also so while a finished task waits.
    if (RewardTaskModel.ins().quickId.length || CommonUtils.getCheckBState(key) || !this.ui.grpAuto.visible) return go();
    // Saved before the question opens, so the hint does not return whatever the answer is.
    CommonUtils.saveCheckBState(key, true);
    // Button 1 opens the settings and renews nothing; the player has to press again afterwards.
    ConfirmWin.show({ content: Lang.REWARD_TASK_TIP_SET, cbFun: (button) => void (button === 1 ? Vopen('RewardQuickView') : go()) });
  }
}
