/*
 * Shows the steps of the first payments as tabs, with the hero, the sum paid and the rewards.
 * Choosing a tab only notes the index and asks for a commit; `commit` then draws the hero and
 * calls `refreshView` for the rest. Answers from the model call `refreshView` alone, so taking a
 * reward neither shows the hero anew nor moves the list. The first tabs have a row of daily
 * rewards with arrows, while the last has a single gift with its own button.
 */
import { random } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { Direction, EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { Pose } from '../../../records/Pose';
import { PHPReportAPI } from '../../../login/web/PHPReportAPI';
import { ActivateModel } from '../../../gate/ActivateModel';
import { Func } from '../../../gate/Func';
import { PropType } from '../../../records/PropType';
import { RedPointModel } from '../../../role/RedPointModel';
import { ActFirstPayCtrl } from './ActFirstPayCtrl';
import { ActFirstPayHelp, type FirstPayRow } from './ActFirstPayHelp';
import { ActFirstPayMainViewSkin } from './ActFirstPayMainViewSkin';
import { ActFirstPayModel } from './ActFirstPayModel';

/** Who stands in the picture. */
const SHOW_HERO_MODE_NO = 1002;
/**
 * A tab's index counted from 0, so the third tab, and not a pay id. `getMaxPayNum` expects an
 * index as well.
 */
const COLLECTION = 2;
const STEP = 17;
const VOICE = 0;
/** Where the hero stands, by the look. */
const PLACES = [[45, -140], [35, -100]] as const;
/** How high the paper is, with the button that leads to the payment and without it. */
const PAPER = { withButton: 384, without: 338 } as const;

/** What the first payments bring: three steps, of which the last one is a gift for collectors. */
export class ActFirstPayMainView extends BaseWin<typeof ActFirstPayMainViewSkin> {
  static override skin: object = ActFirstPayMainViewSkin;
  static override readonly funcId = Func.FIRST_PAY;
  static override readonly keepUnderVisible = true;

  override resources = ['img_shouchong_beijing_png'];
  private selectedTabIndex = 0;
  /**
   * Drawn at random in each `refreshView` and used by `onTouchTryBtn` to choose the hero to look
   * at.
   */
  private subHeroIndex = 0;
  /**
   * Set when the hero has spoken on an ordinary tab. `close` does not reset it.
   */
  private isPlayOriginalSound = false;
  /**
   * Set by a change of tab and cleared by `commit`, so that commits for other reasons do not show
   * the hero again.
   */
  private mustRedraw = false;
  /**
   * The glow on the charge button; there is at most one, and only while that button shows.
   */
  private shine: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { tabs, btnGet, btnTry, btnCharge, btnPrev, btnNext, scroll, labRank, labName, btnClose, grpEffect } = this.ui;
    // The rows hold pay ids, while the selection is an index; `payId` turns one into the other.
    tabs.rows.replaceAll(ActFirstPayHelp.PayIds);
    labRank.text = HeroConfigsHelper.getRareName(Conf.HeroData[SHOW_HERO_MODE_NO]!.Rare);
    labName.text = Lang.ACT_FIRSTPAY_HERONAME;
    for (const effect of ['shouchonglibao', 'shouchonglibao2']) createDB(effect, 360, 640, grpEffect);
    this.addEUIEvent(tabs, 'selected', this.onTabItemClick);
    this.addTouchEvent(btnGet, this.onGetClick);
    this.addTouchEvent(btnTry, this.onTouchTryBtn);
    this.addTouchEvent(btnCharge, this.onChargeClick);
    this.addTouchEvent(btnClose, () => this.closeSelf());
    this.addTouchEvent(btnPrev, () => this.turn(-1));
    this.addTouchEvent(btnNext, () => this.turn(1));
    for (const moved of ['scroll', 'rest'] as const) this.addEUIEvent(scroll, moved, this.updateArrows);
    this.observe(ActFirstPayModel.ins().postUpdateInfo, this.refreshView);
  }

  override open(tab?: number): void {
    super.open();
    // Finds the first step with a reward to take. None gives -1, which becomes tab 0 below. A tab
    // asked for by the caller goes first, and the `typeof` check lets 0 count as one.
    const waits = ActFirstPayHelp.PayIds.findIndex((payId) => ActFirstPayModel.ins().hasRewardCanGet(payId));
    this.ui.tabs.selectedIndex = typeof tab === 'number' ? tab : Math.max(0, waits);
    // Called by hand, so that the first drawing does not depend on whether setting the index
    // raises `selected`.
    this.onTabItemClick();
    PHPReportAPI.ins().track(STEP);
    RedPointModel.ins().removeNewFuncRP(Func.FIRST_PAY);
    // It may close here, and wait until a greater one or the guide has gone: then the player has not seen it.
    const mayStay = ActivateModel.ins().openPriorityCheck('ActFirstPayMainView', tab === undefined ? [] : [tab]);
    if (mayStay) ActFirstPayCtrl.ins().requestFirstPayUI(true);
  }

  override close(): void {
    super.close();
    SoundMgr.ins().stopHeroEffect();
    // The counterpart to `openPriorityCheck` in `open`.
    ActivateModel.ins().closePriorityCheck('ActFirstPayMainView');
    // Forgets the glow, so that `refreshView` makes a new one after the next opening instead of
    // keeping the old reference.
    this.shine = null;
  }

  private get payId(): number {
    return ActFirstPayHelp.PayIds[this.selectedTabIndex]!;
  }

  private get rows(): FirstPayRow[] {
    return ActFirstPayHelp.getDataCnfsArrByPayId(this.payId);
  }

  private get isCollection(): boolean {
    return this.selectedTabIndex === COLLECTION;
  }

  /**
   * Also silences the voice of the tab that is left. The skin's state has to be chosen here,
   * before the commit that draws into it.
   */
  private onTabItemClick() {
    this.selectedTabIndex = this.ui.tabs.selectedIndex;
    SoundMgr.ins().stopHeroEffect();
    this.state = this.isCollection ? 'style_2' : 'style_1';
    this.mustRedraw = true;
    this.askCommit();
  }

  protected override commit(): void {
    super.commit();
    // Off the stage the mark stays set, so a later commit still does the drawing.
    if (!this.mustRedraw || !this.stage) return;
    this.mustRedraw = false;
    const { imgMask, grpMiddle, scroll, list } = this.ui, model = ActFirstPayModel.ins();
    this.showModel(SHOW_HERO_MODE_NO, this.isCollection ? 1 : 0);
    imgMask.source = `img_shouchong_zhezhao${this.isCollection ? 2 : ''}_png`;
    grpMiddle.clip = imgMask;
    this.refreshView();
    // The gift has no list to scroll, and `showCollection` has already done its part.
    if (this.isCollection) return;
    // Brings the first reward that can be taken into view: with day 1 taken and day 2 ready, index
    // 1. If none is ready, -1 becomes 0. This must follow `refreshView`, which fills the list.
    const first = this.rows.findIndex(({ id, pay_id }) => model.canGetReward(id, pay_id) && !model.hasGainReward(id, pay_id));
    EuiUtils.scrollToIndex(scroll, list, Math.max(0, first), false, Direction.HORIZONTAL);
    this.updateArrows();
  }

  private showModel(hero: number, look: 0 | 1) {
    // When `show` returns something falsy, no voice is played and the flag stays as it was.
    if (!this.ui.grpMiddle.show(hero, look, look ? Pose.SKIN : Pose.AT_HOME, ...PLACES[look])) return;
    // On ordinary tabs the hero speaks once, however often the player switches; on the collectors'
    // tab he speaks each time it is drawn.
    if (!this.isCollection && this.isPlayOriginalSound) return;
    if (!this.isCollection) this.isPlayOriginalSound = true;
    SoundMgr.ins().playCViewSound(VOICE, hero, look, this);
  }

  private refreshView() {
    const { imgWords, imgWords2, labPaid, paper, btnCharge, btnPrev, btnNext, list } = this.ui, { selectedTabIndex: tab } = this;
    const model = ActFirstPayModel.ins(), { DBEffectHero1Arr, DBEffectHero2Arr } = Conf.FirstPayCommonData;
    // img_shouchong_meishuzi{1..3}_png
    imgWords.source = `img_shouchong_meishuzi${tab + 1}_png`;
    imgWords2.visible = tab > 0;
    // The upper bound is the last index. The number comes from the length of one list but picks
    // from `HeroNos` or `HeroNos2` later, so the paired lists must keep the same order.
    this.subHeroIndex = random.whole(0, (tab ? DBEffectHero2Arr : DBEffectHero1Arr).length - 1);
    labPaid.text = StringUtils.format(Lang.COST_MONEY, model.userPayNum);
    // Hidden as soon as the goal is met: with a goal of 198, a sum of 198 is enough.
    btnCharge.visible = ActFirstPayHelp.getMaxPayNum(tab) > model.userPayNum;
    paper.height = btnCharge.visible ? PAPER.withButton : PAPER.without;
    // `??=` keeps a second glow from piling up when the view is refreshed while the button shows.
    if (btnCharge.visible) this.shine ??= createDB('shouchonglibao_anniu', 156, 44, btnCharge);
    else {
      this.shine?.release();
      this.shine = null;
    }
    if (this.isCollection) {
      btnPrev.visible = btnNext.visible = false;
      // The other tabs only fill their rows here; their arrows are set by `updateArrows`, since
      // they depend on the scroll position.
      this.showCollection();
    } else list.rows.replaceAll(this.rows);
  }

  private showCollection() {
    // Only the first reward of this step is used; a table without any leaves the panel as it is.
    const { btnGet, imgGot, labHint, listCollect } = this.ui, model = ActFirstPayModel.ins(), [row] = this.rows;
    if (!row) return;
    const geted = model.hasGainReward(row.id, row.pay_id);
    btnGet.visible = btnGet.red = model.canGetReward(row.id, row.pay_id);
    btnGet.label = Lang.PICK;
    imgGot.visible = geted;
    imgGot.text = Lang.PICKED;
    // The hint stands in for both other states: it shows when the gift can neither be taken yet
    // nor has been taken.
    labHint.visible = !btnGet.visible && !geted;
    labHint.text = StringUtils.format(Lang.FIRST_PAY_HINT, ActFirstPayHelp.getMaxPayNum(COLLECTION));
    // Each item carries `geted` along, so that its renderer can tell whether the gift is taken.
    listCollect.rows.replaceAll(PropType.getRewardList(row.RewardNo).map((propData) => ({ propData, geted })));
  }

  private onGetClick() {
    const [row] = this.rows;
    // Checks again at the tap, because the state may have changed since the button was drawn. Only
    // the collectors' tab uses this button.
    if (!this.isCollection || !row || !ActFirstPayModel.ins().canGetReward(row.id, row.pay_id)) return;
    ActFirstPayCtrl.ins().requestGetReward(row.id, this.payId);
  }

  private onTouchTryBtn() {
    // Tab 0 has its own heroes, and the later tabs share `HeroNos2`. An index beyond the list
    // gives no hero, and nothing opens.
    const { HeroNos, HeroNos2 } = Conf.FirstPayCommonData, hero = (this.selectedTabIndex ? HeroNos2 : HeroNos)[this.subHeroIndex];
    if (hero) Vopen('HeroIllustrationHeroMainView', hero, true, false);
  }

  private onChargeClick() {
    this.closeSelf();
    Vopen('RechargeJumpView', true);
  }

  /** One row to the left or to the right. */
  private turn(direction: number) {
    // An empty list has no first row to measure, so there is nothing to turn.
    const { scroll, list, btnPrev, btnNext } = this.ui, first = list.rowAt(0);
    if (!first) return;
    // One step is a row and its gap, taking all rows to be as wide as the first. With width 200
    // and gap 10, going right from 0 gives 210 and index 1. Going left from 300 gives 90, rounded
    // up to index 1. The clamp keeps a turn to the left of 0 at 0.
    const step = first.width + list.arrange!.gap, at = Math.min(Math.max(0, list.scrollX + direction * step), list.contentWidth);
    const rest = (isOn: boolean) => (btnPrev.touchable = btnNext.touchable = isOn);
    // The arrows rest until the scroll is done; a tap halfway would take its start from a passing
    // position. The callback has to run, or they stay dead.
    rest(false);
    EuiUtils.scrollToIndex(scroll, list, Math.ceil(at / step), false, Direction.HORIZONTAL, true, () => {
      this.updateArrows();
      rest(true);
    });
  }

  private updateArrows() {
    const { btnPrev, btnNext, list, scroll } = this.ui;
    // The 0.1 forgives fractions in the scroll position. With content 620 wide in a view of 400,
    // the right arrow goes once the list has moved past 219.9.
    btnPrev.visible = !this.isCollection && list.scrollX >= 0.1;
    btnNext.visible = !this.isCollection && list.scrollX + 0.1 <= list.contentWidth - scroll.width;
  }
}
