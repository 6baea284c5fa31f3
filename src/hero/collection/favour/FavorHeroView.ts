/*
 * Shows one hero at a time with his favour grade, his progress bar and a row of gifts, whose place
 * a dialog box takes while he speaks. refresh reads him from the list and index shared through
 * HeroIllustrationStoryHelper and keeps him in heroInfo, on which the god form, the red points,
 * the lines and the gifts then rely. Holding the give button runs eatProp, which checks the chosen
 * gift and sends the request. What came of it arrives through postEatProp, and given opens the
 * windows that tell of it and decides whether the hold goes on.
 */
import type { hero_feel } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import { TipWin } from '../../../bag/TipWin';
import { ItemGetWayView } from '../../../bag/ways/ItemGetWayView';
import { random, type RowTap } from '../../../engine';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onSetback } from '../../../framework/net/setback';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { Direction, EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { Pose } from '../../../records/Pose';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { FightNumChangeCom } from '../../../ui/power/FightNumChangeCom';
import { pressAndHold } from '../../../ui/kit/pressAndHold';
import { Toast } from '../../../ui/toast/Toast';
import { HeroHelper } from '../../HeroHelper';
import { HeroIllustrationStoryHelper } from '../../HeroIllustrationStoryHelper';
import { HeroModel } from '../../HeroModel';
import { switchGodForm } from '../../switchGodForm';
import { FavorCtrl } from './FavorCtrl';
import { FavorGifts, type Gift } from './FavorGifts';
import { FavorHelper } from './FavorHelper';
import { FavorHeroViewSkin } from './FavorHeroViewSkin';
import { FavorModel, FavorRed } from './FavorModel';

/** The tips of the bubble. */
const BUBBLE = 16;
const POWER_Y = 360;
/** From this star rank on a hero can show himself as a god. */
const GOD = 21;
/** So many gifts are seen before the chosen one. */
const BEFORE = 3;

interface Given {
  eatData: hero_feel.S2c_AddHeroFeel;
  itemNo: number;
  heroNo: number;
}

/** A hero, what he feels for the player, and what can be given to him. */
export class FavorHeroView extends BaseTabPane<typeof FavorHeroViewSkin> {
  static override skin = FavorHeroViewSkin;

  heroInfo!: HeroItemInfo;
  private readonly gifts = new FavorGifts();
  private curExp = 0;
  private maxExp = 1;
  /**
   * onAdded puts the function returned by pressAndHold here. Until then a call does nothing.
   */
  private endHold = () => {};

  override onAdded(): void {
    const { ui } = this, model = FavorModel.ins(), heroes = HeroModel.ins();
    this.state = CommonUtils.getIsCn() ? 'cn' : 'en';
    // At 40 of 100 the bar reads "40/100"; from 100 on it shows the limit text instead.
    ui.barExp.textOf = (value, most) => (value >= most ? Lang.TIMETREA_LIMIT_TIP2 : `${value}/${most}`);
    ui.comTips.setTextBtmImg(ui.imgBubble);
    ui.comTips.setTips(BUBBLE, false, '', false);
    this.showDialog(false);
    this.endHold = pressAndHold(ui.btnGive, () => this.eatProp());
    // refreshGod raises the same flag when the painting reports a change. In refresh it runs ahead
    // of showGifts, so the flag is up before gifts.refresh is called.
    this.gifts.startsAnew = true;
    this.refreshOn(this.refresh, model.postUpdateHero, model.postUpdateHeroIdx);
    this.refreshOn(this.showRed, model.postFavorHeroRed);
    this.refreshOn(this.showGifts, BagModel.ins().postUpdateFavorItem);
    this.observe(model.postEatProp, this.given);
    this.observe(model.postPlayEffect, () => playOnce(ui.gpFlow, { dbName: 'haoganliuguang' }));
    heroes.onEv('HERO_FIGHT_CHANGE', this.powerChanged, this);
    this.refreshOn(this.refreshGod, ...heroes.on('HERO_PROP_CHANGE', 'HERO_GODMC_STAUE'));
    onSetback(this.showSwitch, this);
  }

  override onRemoved(): void {
    super.onRemoved();
    this.endHold();
  }

  protected override addEvents(): void {
    super.addEvents();
    const { comHeart, btnLook, btnGod, gpTouch, gpDialog, cBoxOne, listGift } = this.ui;
    this.addTouchEvent(comHeart, () => Vopen('FavorTipsView'));
    this.addTouchEvent(btnLook, () => Vopen('FavorTaskView', this.heroInfo));
    this.addTouchEvent(btnGod, () => switchGodForm(this.heroInfo));
    // The hero and the dialog box share one toggle: a touch on either opens the box, the next one
    // closes it. For a hero without lines the touch does nothing.
    for (const part of [gpTouch, gpDialog]) this.addTouchEvent(part, () => this.dialogs.length && this.showDialog(!gpDialog.visible));
    // Only the wish is sent here, as 1 or 0. What the box shows is read back from the role
    // attribute in showSwitch.
    this.addEUIEvent(cBoxOne, 'change', () => FavorCtrl.ins().sendSetFellState(cBoxOne.selected ? 1 : 0));
    this.addTouchList(listGift, this.tapGift);
  }

  // The hero

  private refresh() {
    const { tempAllHeros, tempSelectedIdx: at } = HeroIllustrationStoryHelper, hero = tempAllHeros[at];
    if (!hero) {
      console.error('没有可显示的英雄', tempAllHeros, at);
      Vclose('FavorHeroMainWin');
      return;
    }
    // Compared by reference, so it has to happen before heroInfo is overwritten on the next line.
    const isOther = this.heroInfo !== hero;
    this.heroInfo = hero;
    const { labName, labName2, labGrade, barExp, imgBg, comHeart, gpDialog } = this.ui;
    const grade = FavorModel.ins().gradeOf(hero.HeroNo);
    this.curExp = FavorModel.ins().feelOf(hero.HeroNo).Exp || 1;
    // A grade without MaxExp counts as 1, and so does a missing or zero Exp above. With neither,
    // the bar gets 1 of 1, which shows the limit text, and showSwitch hides the check box because
    // 1 < 1 is false.
    this.maxExp = Conf.FeelHeroGrade[grade]?.MaxExp || 1;
    labName.text = labName2.text = hero.config?.Name ?? '';
    labGrade.text = `${Lang.FAVOR_ADD} ${grade}`;
    Object.assign(barExp, { max: this.maxExp, value: this.curExp });
    imgBg.source = HeroHelper.getStoryBg(hero.HeroNo, hero.FashionNo);
    // Goes before showGifts and showRed, since it may put a newer record into heroInfo, which both
    // of them read.
    this.refreshGod();
    this.showGifts();
    this.showRed();
    comHeart.refreshGrade();
    // If the box is open while the hero changes, the new one says a line of his own; if he has
    // none, the gifts come back.
    if (isOther && gpDialog.visible) this.showDialog(this.dialogs.length > 0);
  }

  private refreshGod() {
    const { gpGod, btnGod, gpHero } = this.ui;
    // Takes the current record from HeroModel, because god form and fashion may have changed since
    // the list was made. A hero whose Id is not found there keeps the record he has.
    this.heroInfo = HeroModel.ins().heroInfo[this.heroInfo.Id] ?? this.heroInfo;
    const { config, HeroNo, FashionNo, GodFashion, GodFashionRed, Rare } = this.heroInfo;
    gpGod.visible = !!(config?.GodMoveUI ?? config?.GodStateUI);
    btnGod.red = GodFashionRed === 1 && Rare >= GOD;
    if (gpHero.show(HeroNo, FashionNo, Pose.AT_HOME, 0, 0, GodFashion === 1)) this.gifts.startsAnew = true;
  }

  private showRed() {
    const { btnLook, btnGive } = this.ui, { HeroNo } = this.heroInfo;
    btnLook.red = FavorModel.ins().getRedPoint(1, HeroNo, FavorRed.reward);
    btnGive.red = FavorModel.ins().getRedPoint(1, HeroNo, FavorRed.gift);
  }

  private powerChanged(old: number, score: number, id: number) {
    // The event comes for other heroes too; their numbers must not float up over this one.
    if (id === this.heroInfo.Id) FightNumChangeCom.isShowNumChange(old, score, POWER_Y);
  }

  // What he says

  private get dialogs() {
    // Worked out anew at each read, so the lines follow the hero and his grade without being
    // stored.
    return FavorHelper.getDialogs(this.heroInfo, FavorModel.ins().gradeOf(this.heroInfo.HeroNo));
  }

  private showDialog(isOn: boolean) {
    const { gpGift, gpDialog } = this.ui;
    gpGift.visible = !isOn;
    gpDialog.visible = isOn;
    if (isOn) this.say();
  }

  private say() {
    // With no line to pick the id falls back to 0. If the config has no entry for the id, the old
    // words stay and nothing is reported as heard.
    const id = random.pick(this.dialogs) ?? 0, line = Conf.FeelDialogContent[id];
    if (!line) return;
    this.ui.labWords.text = line.Content;
    FavorCtrl.ins().hear(id);
  }

  // Gifts

  private showGifts() {
    const { gifts, ui: { listGift, scroll } } = this;
    // Has to run first: the list and the chosen gift read below belong to the hero handed over
    // here.
    gifts.refresh(this.heroInfo);
    listGift.rows.replaceAll(gifts.list);
    this.showSwitch();
    const at = gifts.list.indexOf(gifts.chosen!);
    // Index 0 is let through and scrolls to the start. Indexes 1 to 3 leave the row where it is,
    // as does -1, when no gift is chosen. Index 5 scrolls to 5 - 3 = 2, so three gifts stay in
    // view before the chosen one.
    if (at && at <= BEFORE) return;
    EuiUtils.scrollToIndex(scroll, listGift, Math.max(0, at - BEFORE), false, Direction.HORIZONTAL, at > 0);
  }

  /** May a gift be given so often that it fills the grade? */
  private showSwitch() {
    const { cBoxOne } = this.ui, { chosen } = this.gifts;
    // Needs a chosen gift that allows it and a grade that is not full yet, so it must run again
    // whenever the choice or the experience changes.
    cBoxOne.visible = !!chosen?.param.isShowOne && this.curExp < this.maxExp;
    cBoxOne.selected = !!RoleModel.ins().getAttrValue(RoleAttr.HeroFellState);
  }

  private tapGift({ item: gift }: RowTap<Gift>) {
    // A second tap on the chosen gift shows its tip. A gift the player has none of is not chosen;
    // its tap leads to the ways of getting it.
    if (gift === this.gifts.chosen) TipWin.showTips(gift, [TipWin.TipMenuList.menu_get_way]);
    else if (!gift.Num) ItemGetWayView.showView(gift.ItemNo);
    else {
      this.gifts.choose(gift);
      this.ui.listGift.rows.replaceAll(this.gifts.list);
      this.showSwitch();
    }
  }

  /** False where nothing was given. */
  private eatProp(): boolean {
    // The checks go from the choice to the stock to what the hero still takes, and each one that
    // fails returns before anything is sent. The count is not lowered here: the row is filled
    // again when the bag or the answer posts.
    const { chosen } = this.gifts;
    if (!chosen) return false;
    if (!chosen.Num) {
      Toast.popTip(Lang.ITEM_NOT_ENOUGHT);
      ItemGetWayView.showView(chosen.ItemNo);
      return false;
    }
    if (!this.gifts.canGive(chosen)) {
      Toast.popTip(Lang.FAVOR_EAT_MAX);
      return false;
    }
    FavorCtrl.ins().sendEatProp(this.heroInfo.HeroNo, chosen.ItemNo);
    return true;
  }

  /** What he feels now is told first, then what the gift has brought. */
  private given({ eatData, itemNo, heroNo }: Given) {
    this.showGifts();
    // Read after showGifts, which may have changed the choice; the last line needs the gift that
    // would be given next.
    const { gifts: { chosen } } = this;
    // The player may look at another one by now.
    const heroInfo = HeroIllustrationStoryHelper.tempAllHeros.find((one) => one.HeroNo === heroNo) ?? this.heroInfo;
    const { o_grade, n_grade, a_o_grade, a_n_grade, add_cnt, reward_info = [] } = eatData;
    // The first pair is the grade of this hero, the second that of all heroes together. Either can
    // rise without the other.
    const [rises, allRise] = [n_grade !== o_grade, a_n_grade !== a_o_grade];
    const noViews = ['FavorSuccessView', 'FavorHeroUpgradeView', 'FavorUpgradeView'] as const;
    Vopen('FavorSuccessView', itemNo, add_cnt);
    if (rises) WinPushMgr.addWin({ view: 'FavorHeroUpgradeView', noViews, param: [heroInfo, n_grade, o_grade] });
    if (allRise) WinPushMgr.addWin({ view: 'FavorUpgradeView', noViews, param: [a_n_grade, a_o_grade] });
    if (reward_info.length) WinPushMgr.addWin({ view: 'FavorRewardView', noViews, param: [heroInfo, reward_info] });
    this.ui.comTips.refreshTips();
    // The hold goes on only while no grade rose, no reward came and the chosen gift can still be
    // given. Otherwise it would keep sending gifts beneath the windows just queued.
    if (rises || allRise || reward_info.length || !chosen || !this.gifts.canGive(chosen)) this.endHold();
  }
}
