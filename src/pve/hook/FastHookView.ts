/*
 * Shows how far the hook has filled and what it has earned, and lets the player collect that or
 * take a fast hook. The data comes from `BattleModel`: opening the window requests the fast hook's
 * info, and the refresh event redraws texts, buttons and rewards from it. Between events a timer
 * redraws the bar and the countdowns, and removes itself once neither runs. Collecting normally
 * takes two steps, a look at the reward and then the taking, with an event between them.
 * `showTimes` and `showButtons` need the info to be there, which `refresh` checks before it calls
 * them.
 */
import type { Touch } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundId } from '../../framework/sound/SoundId';
import { AppVars } from '../../framework/util/AppVars';
import { DateUtils } from '../../framework/util/DateUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { MINUTE } from '../../framework/util/seconds';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { PrivilegeShopHelper } from '../../shop/privilege/PrivilegeShopHelper';
import { PrivilegeShopModel } from '../../shop/privilege/PrivilegeShopModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { mayEnterShop } from '../../ui/money/isShopShown';
import { Toast } from '../../ui/toast/Toast';
import { RequestHookRewardType } from '../campaign/BattleConst';
import { BattleCtrl } from '../campaign/BattleCtrl';
import { BattleModel } from '../campaign/BattleModel';
import { CampaignHelper } from '../campaign/CampaignHelper';
import { FastHookSkin } from './FastHookSkin';
import { FastPrivilegeItem } from './FastPrivilegeItem';
import { HangUpCtrl } from './HangUpCtrl';
import { HangUpModel } from './HangUpModel';
import { isReviewed, showVipTips, strong } from './vipTips';

const GROWS = 3;
/** How high the privilege's row is, with the gap. */
const PRIVILEGE = 186;
const RULE = 60;
const FAST_HOOK = 2;
const { setVisibleAndLayout } = DisplayUtils;

/** What the heroes earn while nobody plays: takes it, and lets them earn hours at once. */
export class FastHookView extends BaseWin<typeof FastHookSkin> {
  static override skin: object = FastHookSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = GROWS;
  /**
   * Stays undefined until info arrives while the privilege is sold here; from then on the same
   * item is kept and refreshed. `isRunning` also reads it, to know whether a privilege countdown
   * is on show.
   */
  private privilege: FastPrivilegeItem | undefined;
  private ani: BaseUIEntity | undefined;
  /** Seconds until the hook has earned the next level, and the hook's time when that was known. */
  private upGrade = { left: 0, at: 0 };

  override initUI(): void {
    super.initUI();
    const { btnFree, btnDiamond, btnGo, btnTips, btnRule, btnHookGet, btnGoals, grpTips, grpVipJump, listEarn } = this.ui;
    // Which of the three applies is known once the info has come, so none is shown until
    // `showButtons` decides.
    for (const button of [btnFree, btnDiamond, btnGo]) button.visible = false;
    listEarn.rows.replaceAll(CampaignHelper.getCurrLevelCnf()?.SureReward ?? []);
    showVipTips(this.ui);
    // Runs before any info: `upGrade` is still zero on both sides, so the countdown to the next
    // level is held at 0 by the `Math.max` there.
    this.showHook();
    grpTips.touchable = true;
    grpVipJump.visible = mayEnterShop();
    btnTips.visible = !isReviewed();
    btnDiamond.icon = RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null;
    this.addEUIEvent(grpVipJump, 'down', () => void Vmgr.jump2ViewById(Func.VIP));
    this.addTouchEvent(btnRule, ({ stageX: x, stageY: y }) => Vopen('RuleTipsView', { x, y }, 1, RULE));
    this.addTouchEvent(btnHookGet, this.collect);
    for (const button of [btnFree, btnDiamond]) this.addTouchEvent(button, this.takeFast);
    this.addTouchEvent(btnGo, this.goToShop);
    this.addTouchEvent(btnGoals, () => Vopen('HangUpView'));
    // `HangUpModel.postGoals` runs again after each change of the goals, so the answer to
    // `requestInfo` below can light this mark without the goals window being opened.
    this.observeRedPoint(HangUpModel.ins().postGoals, btnGoals);
    this.hearModels();
    // Without the privilege the window is lower by its row.
    if (!this.sellsPrivilege) this.ui.groupBg.height -= PRIVILEGE;
    HangUpCtrl.ins().requestInfo();
  }

  override open(): void {
    super.open();
    PrivilegeShopHelper.checkOpenTipsView(FAST_HOOK);
    // Requested at each opening, not once in `initUI`, since the numbers of hooks left may have
    // changed in between.
    BattleCtrl.ins().requestFastHookInfo();
  }

  /** The tips close at any tap beside them. */
  override onTouchTap(touch: Touch): void {
    // `isOpen` is read before the tips change, so the tap that opens them still reaches the base
    // class, while a tap made with the tips open is used up by them and does nothing else.
    const { btnTips, grpTips } = this.ui, isOpen = grpTips.visible;
    grpTips.visible = btnTips.holds(touch.hit) ? !isOpen : isOpen && grpTips.holds(touch.hit);
    if (!isOpen) super.onTouchTap(touch);
  }

  private hearModels() {
    const model = BattleModel.ins();
    model.onEv('REFRESH_FAST_HOOK', this.refresh, this);
    model.onEv('GET_HOOK_REWARD_BACK', this.collected, this);
    model.onEv('LOOK_HOOK_REWARD_BACK', this.collectSeen, this);
    // A purchase changes what the player may take, so the info is requested again; the buttons are
    // not switched here by guesswork.
    PrivilegeShopModel.ins().onEv('BUY', () => BattleCtrl.ins().requestFastHookInfo(), this);
  }

  // What is shown

  private refresh() {
    const { fastHookInfo: info } = BattleModel.ins(), { lblEarn, grpMiddle } = this.ui;
    if (!info) return;
    // `EarnTimeLength` counts minutes and the formatter wants seconds: 120 becomes 7200.
    const earned = DateUtils.getFormatBySecond(MINUTE * info.EarnTimeLength, Span.PADDED_UNITS);
    lblEarn.runs = TextFlow(StringUtils.format(Lang.HOOK_EARN, strong(earned)));
    this.showPrivilege();
    this.showTimes();
    this.showButtons();
    this.showHookData();
    // `refresh` runs for each answer; `??=` keeps it from stacking another animation on the group
    // each time.
    this.ani ??= createDB({ dbName: 'guajishouyi' }, 0, 0, grpMiddle);
  }

  /**
   * Read twice: in `initUI` for the height of the window and in `showPrivilege` before the row is
   * made. A new condition belongs here, so that the height and the row follow the same rule.
   */
  private get sellsPrivilege(): boolean {
    const { isAuditing, isSeaAuditing } = AppVars;
    return !isReviewed() && !isAuditing && !isSeaAuditing && ActivateUtils.checkIsOpen(Func.PRIVILEGE_SHOP) && mayEnterShop();
  }

  private showPrivilege() {
    if (this.privilege) return this.privilege.refresh();
    if (!this.sellsPrivilege) return;
    // The item gets a closure over this window, because going to the shop also closes the window,
    // which the item cannot do itself.
    const item = Object.assign(new FastPrivilegeItem(), { data: Conf.CampaignCommonData.PrivilegeId, goToShop: () => this.goToShop() });
    this.privilege = this.ui.grpPrivilege.add(item);
  }

  private showTimes() {
    const { lblDesc, lblResidueNum, lblAddNum, grpLimit } = this.ui;
    const { FreeNum, ActFreeNum, PayNum, ActPayNum } = BattleModel.ins().fastHookInfo!;
    const { ActId, ThemeId } = Conf.CampaignCommonData.LimiActivity, isFree = FreeNum > 0 || ActFreeNum > 0;
    // The feature is called by its name in a string, so renaming it means changing this text too;
    // `!!` turns an empty answer into "not open".
    const isOn = !!call('LimitActivateModel.getLimitActiveByIdIsOpen', ActId, ThemeId);
    setVisibleAndLayout(grpLimit, isOn);
    lblDesc.text = isFree ? Lang.HOOK_NUM_FREE_DESC : Lang.HOOK_NUM_PAY_DESC;
    // The base number and the activity's extra stand apart. With `FreeNum` 0, `ActFreeNum` 1 and
    // the activity open it reads "0" and "+1", still as free, since either number makes `isFree`
    // true.
    lblResidueNum.text = `${isFree ? FreeNum : PayNum}`;
    lblAddNum.text = `+${isOn ? (isFree ? ActFreeNum : ActPayNum) : 0}`;
  }

  /** A free one goes first, then those that are bought; the privilege gives more. */
  private showButtons() {
    const { btnFree, btnDiamond, btnGo } = this.ui;
    const { FreeNum, ActFreeNum, PayNum, ActPayNum, GetNum, OpenPrivilege } = BattleModel.ins().fastHookInfo!;
    // `GetNum` counts the hooks already taken, so the price is that of the next one: after 2 the
    // entry 3 is read. Past the end of the table there is no `NeedNum`, and the label is left as
    // it was.
    const isFree = FreeNum > 0 || ActFreeNum > 0, canBuy = PayNum > 0 || ActPayNum > 0, { NeedNum } = Conf.FastHookData[GetNum + 1] ?? {};
    btnFree.visible = btnFree.red = isFree;
    // At most one of the three buttons shows. With nothing free and nothing to buy, a holder of
    // the privilege sees this one greyed and disabled, while others are sent to the shop by
    // `btnGo`.
    btnDiamond.visible = !isFree && (canBuy || !!OpenPrivilege);
    btnDiamond.enabled = canBuy;
    btnDiamond.greyed = !canBuy;
    if (NeedNum) btnDiamond.label = `${NeedNum}`;
    btnGo.visible = !isFree && !canBuy && !OpenPrivilege && mayEnterShop();
  }

  private showHookData() {
    const { RewardList = [], UpGradeTime = 0 } = BattleModel.ins().fastHookInfo ?? {}, { listReward, imgNoReward } = this.ui;
    listReward.rows.replaceAll(RewardList);
    imgNoReward.visible = !RewardList.length;
    // The hook's time is stored beside the seconds left, so that `showHook` can count down by the
    // difference and needs no clock of its own.
    this.upGrade = { left: UpGradeTime, at: BattleModel.ins().hookTimeLength };
    this.tick();
    const timer = TimerMgr.ins();
    // Later answers come through here as well; the check keeps a second timer from being started
    // beside the first. A timer that has ended itself is started again here when the hook has room
    // once more.
    if (!timer.isExists(this.tick, this) && this.isRunning) timer.doTimer(SECOND, 0, this.tick, this);
  }

  private tick() {
    this.showHook();
    this.privilege?.refreshPrivilegeLbl(this.privilegeLeft);
    if (!this.isRunning) TimerMgr.ins().remove(this.tick, this);
  }

  /** A full hook earns no level either. */
  private showHook() {
    const { hookTimeLength, hookMaxTime } = BattleModel.ins(), { pgbHook, lblUp, lblUpGrade } = this.ui, { left, at } = this.upGrade;
    if (pgbHook.max !== hookMaxTime) pgbHook.max = hookMaxTime;
    pgbHook.textOf ??= (value) => DateUtils.getFormatBySecond(value);
    pgbHook.value = hookTimeLength;
    pgbHook.colour = hookTimeLength >= hookMaxTime ? 'green' : 'gold';
    // Integer-like keys of an object are listed in ascending order, so the last key of the table
    // is the highest grade.
    const isHighest = RoleModel.ins().getAttrValue(RoleAttr.Grade) === Number(Object.keys(Conf.RoleUpGradeData).at(-1));
    lblUp.visible = !isHighest;
    lblUpGrade.left = isHighest ? 34 : 130;
    // With 600 seconds left when the hook stood at 3000, a hook at 3120 shows 480. A full hook's
    // time no longer grows, so the countdown rests too.
    lblUpGrade.text = isHighest ? Lang.SKY_ISLAND_FULL_LV : DateUtils.getFormatBySecond(Math.max(0, left - (hookTimeLength - at)));
  }

  private get privilegeLeft(): number {
    const { OpenPrivilege, PrililegeLeftTime = 0 } = BattleModel.ins().fastHookInfo ?? {};
    return OpenPrivilege ? GameSceneModel.ins().getLeftTime(PrililegeLeftTime) : 0;
  }

  private get isRunning(): boolean {
    const { hookTimeLength, hookMaxTime } = BattleModel.ins();
    // The privilege's time counts only while its row exists to show it; otherwise a full hook is
    // enough to end the timer.
    return hookTimeLength < hookMaxTime || (!!this.privilege && this.privilegeLeft > 0);
  }

  // Taking

  private collect() {
    // Too short a time ends in a hint with the minimum in minutes, so 300 seconds read as 5. If
    // the info already tells of an overflow, the question comes at once and `take` is handed over,
    // which skips the look; otherwise the look's answer leads on to `collectSeen`.
    const { getOverMinTime, fastHookInfo } = BattleModel.ins();
    if (!getOverMinTime) return Toast.popTip(StringUtils.format(Lang.HOOK_TIPS, Conf.CampaignCommonData.MinTime / MINUTE));
    if (warns(fastHookInfo?.IsGet)) return ConfirmWin.showTaskIntFullTip(take);
    BattleCtrl.ins().requestHookReward(RequestHookRewardType.LOOKINFO);
  }

  private collectSeen() {
    if (warns(BattleModel.ins().hookRewardInfo?.RewardState)) ConfirmWin.showTaskIntFullTip(take);
    else take();
  }

  /**
   * The hook has just been emptied, so bar and timer are renewed from the model at once, without
   * waiting for the request below.
   */
  private collected() {
    this.showHookData();
    // The player is nearer to his next level.
    BattleCtrl.ins().requestFastHookInfo();
  }

  private takeFast() {
    const go = () => BattleCtrl.ins().requestGetFastHook();
    if (warns(BattleModel.ins().fastHookInfo?.RewardState)) ConfirmWin.showTaskIntFullTip(go);
    else go();
  }

  private goToShop() {
    if (isReviewed()) return Toast.popTip(Lang.HOOK_TIPS1);
    viewHooks.playSound(SoundId.TAP);
    // The window closes only if the jump reports success, so a refused jump leaves the player
    // where he was.
    if (Vmgr.jump2ViewById(Func.PRIVILEGE_SHOP)) this.closeSelf();
  }
}

/**
 * Uses no `this`, so it can be passed on as a bare callback. Being a `const` below the class is no
 * trouble, as it is read when a method runs, after the module has been evaluated.
 */
const take = () => BattleCtrl.ins().requestHookReward(RequestHookRewardType.GETREWARD);

/** Would it bring more bounty points than the player can hold? */
const warns = (isOver = 0): boolean => !!isOver && ActivateUtils.checkIsOpen(Func.REWARD_TASKS);
