/*
 * Runs the page where a hero gains levels, is reset and changes his equipment. onAdded sets up the
 * listeners and calls refreshView, which draws the hero a frame later; after that, news redraws
 * the parts it concerns. A rise comes back through onGradeChange in HeroGradePane to heroRose,
 * which may lead to the prompt for many levels. The prompt and labHint share one place, and isPlay
 * tells how far the prompt has come.
 */
import { Tween, type Touch } from '../../engine';
import { onSetback } from '../../framework/net/setback';
import { HeroCamp } from '../../framework/util/constants';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { feature } from '../../framework/event/features';
import { members } from '../../framework/event/names';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ActivateModel } from '../../gate/ActivateModel';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { BAR } from './gradeSkin';
import { getOneKeyGrade, isBreakGrade, maxRare, nextLimit } from './gradeRules';
import { HeroGradePane } from './HeroGradePane';
import { HeroStateSkin } from './HeroStateSkin';
import { Func } from '../../gate/Func';

/** The prompt is for more levels than one press brings anyway. */
const FEW = 5;
const FADE = 500;
const RESET_TAB = 2;
const HIDE_RULE = 194;

/**
 * Together with HERO_EQUIP_CHANGE these lead to refreshEquipView, so that the places and the label
 * of onePOBtn stay in step.
 */
const equipNews = members(
  'HeroCrystalModel.postUpdateCrystal', 'BagModel.postUpdateEquipItem', 'ExclusiveEquModel.postExclusiveEquAll',
  'ExclusiveEquModel.postActive', 'ExclusiveEquModel.postUpGrade', 'ExclusiveEquModel.postEquDestroy',
  'HeroModel.postoneKeyResetBack',
);

/** The first page of the hero window: his levels, his skills and what he wears. */
export class HeroStateView extends HeroGradePane<typeof HeroStateSkin> {
  static override skin: object = HeroStateSkin;
  /** The prompt for many levels: 0 away, 1 coming, 2 there. */
  private isPlay = 0;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    // Opened without a hero, the page keeps the one it had.
    this.hero = hero ?? this.hero;
    this.hearGrades();
    this.hearOthers();
    // Both stay unseen until the delayed refreshView fills them and playTween brings them in;
    // otherwise they would stand there unfilled for a moment.
    this.ui.bottomGroup.alpha = 0;
    this.ui.equipList.visible = false;
    this.refreshView();
    if (this.hero) SoundMgr.ins().playHeroRandomSound(this.hero.HeroNo, this.hero.FashionNo, this, true);
  }

  @delayFrame(1)
  override refreshView(): void {
    const { hero } = this;
    // The page may have left the stage by the time the delayed call runs.
    if (!hero || !this.stage) return;
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    this.showHead(hero);
    this.refreshEquipView();
    this.refreshHideRed();
    // Needs the rows from refreshEquipView, since playListTween moves the rows that are there.
    this.playTween();
    this.removeOneKey();
    this.refreshSkillView();
    // Runs three frames later, so labHint is settled after refreshUpGradeNeed has set the button
    // and the price it depends on.
    this.refreshUpBtn();
    this.refreshUpGradeNeed();
    this.gradeBtnRed();
  }

  override onRemoved(): void {
    super.onRemoved();
    if (this.hero) HeroCtrl.ins().sendClearSkillRed(this.hero.Id);
  }

  protected override heroRose(hero: HeroItemInfo): void {
    this.showHead(hero);
    // True marks a real rise; without it the prompt is not offered.
    this.refreshUpBtn(true);
  }

  private hearOthers() {
    const { btn_onekey, onePOBtn, equipList, btnReset, btnFavor, btnChange, ckBox, hideRedHelp } = this.ui;
    const model = HeroModel.ins();
    model.onEv('HERO_PROP_CHANGE', this.onPropChangeHandler, this);
    this.refreshOn(this.refreshEquipView, ...model.on('HERO_EQUIP_CHANGE'), ...equipNews);
    this.refreshOn(this.refreshHideRed, model.postSetItemRedBack);
    this.refreshOn(this.showHeroLink, model.setLianDongRed);
    this.refreshOn(this.updateBtnOnePutRP, model.postHeroTab);
    this.addTouchEvent(btn_onekey, this.oneKeyUp);
    this.addTouchEvent(onePOBtn, () => equipList.onOnePOBtnHandler());
    this.addTouchEvent(btnReset, this.reset);
    this.addTouchEvent(btnFavor, this.showFavour);
    this.addTouchEvent(btnChange, this.changeCamp);
    btnFavor.visible = !AppVars.isAuditing;
    // A ticked box sends 0, which refreshHideRed reads back as ShowItemRed === 0.
    this.addEUIEvent(ckBox, 'change', () => this.hero && HeroCtrl.ins().sendSetItemRed(this.hero.Id, ckBox.selected ? 0 : 1));
    // The tap has already flipped the box, so after a setback it is set again from what the hero
    // holds.
    onSetback(this.refreshHideRed, this);
    this.addTouchEvent(hideRedHelp, ({ stageX: x, stageY: y }) => Vopen('RuleTipsView', { x, y }, 1, HIDE_RULE));
    // Two steps up, so that touches beside this page can close the prompt too.
    const around = this.parent?.parent;
    if (around) this.addTouchEvent(around, this.touchedElsewhere);
  }

  private onPropChangeHandler() {
    const { hero } = this;
    if (!hero) return;
    // Takes the model's present object for him and keeps the old one if he is no longer there.
    this.hero = HeroModel.ins().heroInfo[hero.Id] ?? hero;
    this.showHead(this.hero);
    this.refreshHideRed();
  }

  private showHead(hero: HeroItemInfo) {
    const { heroAttr, scoreTitle } = this.ui;
    heroAttr.setData(hero);
    scoreTitle.initView(hero);
    this.showHeroLink();
  }

  private playTween() {
    const { bottomGroup, equipList } = this.ui;
    // Stops an earlier run, which would pull at the same values. The group then starts 60 below
    // BAR at alpha 0.3 and rises within 300 ms.
    Tween.stop(bottomGroup);
    Object.assign(bottomGroup, { alpha: 0.3, bottom: BAR - 60 });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: BAR }, 300, 'sineOut');
    equipList.playListTween();
  }

  // Many levels at once

  @delayFrame(3)
  private refreshUpBtn(justRose = false): void {
    const { hero } = this;
    if (!hero || !this.stage) return;
    // Has to come before removeOneKey, which reads gradeBtn.greyed and currencyGroup.visible.
    this.showUpBtn();
    const levels = getOneKeyGrade(hero);
    const isOffered = justRose && hero.Grade < maxRare(hero).maxGrade && ActivateUtils.checkIsOpen(Func.HERO_ONE_KEY);
    // At 5 levels the prompt stays away, at 6 it can come. A plain redraw has justRose false and
    // removes it.
    if (!isOffered || levels <= FEW) this.removeOneKey();
    else {
      this.ui.btn_onekey.label = StringUtils.format(Lang.HEOR_UP_FIVE_GRADE, hero.Grade + levels);
      this.buttonTween();
    }
  }

  /** The prompt comes, waits and goes. */
  private buttonTween() {
    const { grp_oneKey, labHint } = this.ui;
    // While the prompt fades in, a further rise leaves the tween alone. Once there, it restarts at
    // full alpha, so the waiting time begins anew.
    if (this.isPlay === 1) return;
    const isThere = this.isPlay === 2;
    Tween.stop(grp_oneKey);
    this.isPlay = isThere ? 2 : 1;
    labHint.visible = false;
    Object.assign(grp_oneKey, { visible: true, alpha: isThere ? 1 : 0 });
    // HeroOneKeyTime counts seconds: 3 would wait 3000 ms before the fade that ends in
    // removeOneKey.
    Tween.of(grp_oneKey)
      .to({ alpha: 1 }, isThere ? 0 : FADE)
      .call(() => (this.isPlay = 2))
      .wait(Conf.HeroCfgData.HeroOneKeyTime * 1000)
      .to({ alpha: 0 }, FADE)
      .call(this.removeOneKey, this);
  }

  private removeOneKey() {
    const { grp_oneKey, labHint, gradeBtn } = this.ui;
    Tween.stop(grp_oneKey);
    grp_oneKey.visible = false;
    const { hero } = this;
    labHint.text = hero && isBreakGrade(hero.Grade) ? StringUtils.format(Lang.HERO_BREAK_HINT, nextLimit(hero)) : Lang.HERO_UP_ALLWAY;
    // The hint goes with the price: none at a full level, behind a closed gate or with
    // BackupGrade, where showUpBtn hides currencyGroup.
    labHint.visible = !gradeBtn.greyed && this.ui.currencyGroup.visible;
    this.isPlay = 0;
  }

  private touchedElsewhere({ hit }: Touch) {
    const { grp_oneKey, gradeBtn } = this.ui;
    // Touches on gradeBtn do not close the prompt, so it can stay while the player goes on
    // pressing.
    if (this.isPlay && !grp_oneKey.holds(hit) && !gradeBtn.holds(hit)) this.removeOneKey();
  }

  private oneKeyUp() {
    if (this.hero) Vopen('HeroUpGradePopView', this.hero, getOneKeyGrade(this.hero));
  }

  // What he wears

  private refreshEquipView() {
    const { equipList, onePOBtn } = this.ui;
    if (!this.hero) return;
    equipList.refreshEquipView(this.hero);
    onePOBtn.label = equipList.isPoState ? Lang.HERO_PUT_ON : Lang.HERO_TAKE_OFF;
    this.updateBtnOnePutRP();
  }

  private updateBtnOnePutRP() {
    const { equipList, onePOBtn } = this.ui;
    // No red while the button would take things off.
    onePOBtn.red = equipList.isPoState && !!this.hero && HeroModel.ins().getRedPoint(1, this.hero.Id, 5, 1);
  }

  // Side controls

  private showHeroLink() {
    const { hero, ui: { btnChange } } = this;
    if (!hero) return;
    DisplayUtils.setVisibleAndLayout(btnChange, hero.config?.Camp === HeroCamp.LINKED);
    btnChange.red = HeroModel.ins().getLianDongRed(hero.HeroNo);
  }

  private refreshHideRed() {
    const { grpHideRed, ckBox } = this.ui;
    const { hero } = this;
    grpHideRed.visible = !!hero && HeroModel.ins().heroIdList.includes(hero.Id) && HeroCtrl.cheHideRedIsopen(hero.Id);
    ckBox.selected = hero?.ShowItemRed === 0;
  }

  private reset() {
    const { hero } = this;
    if (hero?.BackupGrade) Toast.popTip(Lang.JADE_THRONE_HERO_CANNOT_RESET);
    else if (hero) Vopen('HeroPlayBackView', RESET_TAB, hero);
  }

  private showFavour() {
    const { hero } = this;
    if (!hero || !ActivateModel.ins().funcIsOpen(Func.FAVOUR)) return;
    // Without FavorModel the list is empty, the index is -1 and no window opens.
    const heroes = feature('FavorModel')?.getHeroAry ?? [];
    const index = heroes.findIndex(({ HeroNo }) => HeroNo === hero.HeroNo);
    if (index >= 0) Vopen('FavorHeroMainWin', index, heroes, 0, false);
  }

  private changeCamp() {
    const { hero } = this;
    if (!hero) return;
    Vopen('HeroChangeCampView', hero.Id);
    // showHeroLink listens to this signal and reads the red state again.
    HeroModel.ins().setLianDongRed(hero.HeroNo);
  }
}
