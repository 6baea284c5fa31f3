import { Tween } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { delayFrame } from '../../../framework/event/marks';
import { SoundId } from '../../../framework/sound/SoundId';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../main/gate/Func';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { STRIP } from '../../ascension/strip';
import { HeroCtrl } from '../../HeroCtrl';
import { HeroModel } from '../../HeroModel';
import { isBreakGrade } from '../../state/gradeRules';
import { BAR } from '../../state/gradeSkin';
import { HeroRareModel } from '../HeroRareModel';
import { HeroUpRareHelper } from '../HeroUpRareHelper';
import { rareSteps } from '../rareSteps';
import { HeroUpRareViewSkin } from './HeroUpRareViewSkin';

/** The only rank that heroes are lifted from at one press. */
const ONE_KEY_RANK = 4;
const ONE_KEY_TAB = 1;
/** From that rank on heroes are gods. */
const GOD = 19;

/** The star rank of a hero in his own window. */
export class HeroUpRareView extends BaseTabPane<typeof HeroUpRareViewSkin> {
  static override skin: object = HeroUpRareViewSkin;
  private hero: HeroItemInfo | null = null;
  /** The god whose pages are shown; 0 for none. */
  private shownGod = 0;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    const model = HeroModel.ins();
    this.hero = hero ?? this.hero;
    this.ui.bottomGroup.alpha = 0;
    this.observe(HeroRareModel.ins().postHeroRareChange, this.readAgain);
    this.observe(model.setSelectHeroId, (id: number) => this.readAgain(id));
    model.onEv('HERO_PROP_CHANGE', this.onPropChangeHandler, this);
    model.onEv('HERO_RESET_SUC', this.refreshView, this);
    model.onEv('HERO_GRADE_CHANGE', this.onGradeChange, this);
    model.onEv('HERO_RANK_BACK', this.refreshHeroRank, this);
    this.observe(model.postClickGod, this.showGodTween);
    this.addTouchEvent(this.ui.btnOnkeyRare, this.onTaoOnekeyRare);
    this.addTouchEvent(this.ui.btnGod, () => this.hero && HeroCtrl.ins().sendClickGod(this.hero.Id));
    this.observe(HeroRareModel.ins().postGodTabChange, this.onPageChange);
    this.setTabParent(this.ui.tabGroup);
    this.addTabPane('Immotal', undefined, 100);
    this.shownGod = 0;
    this.refreshView();
    if (this.hero) SoundMgr.ins().playHeroRandomSound(this.hero.HeroNo, this.hero.FashionNo, this, true);
  }

  @delayFrame(1)
  refreshView(): void {
    const { hero } = this;
    if (!hero || !this.stage) return;
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    this.ui.scoreTitle.initView(hero);
    this.ui.voiceTag.showHero(hero);
    this.refreshHeroRank();
    this.checkOnekeyRareBtn();
    this.showSteps(hero);
    this.playTween();
  }

  private readAgain(id: unknown) {
    const { heroInfo } = HeroModel.ins();
    this.hero = heroInfo[typeof id === 'number' ? id : (this.hero?.Id ?? 0)] ?? this.hero;
    this.refreshView();
  }

  private onPropChangeHandler() {
    if (!this.hero) return;
    this.hero = HeroModel.ins().heroInfo[this.hero.Id] ?? this.hero;
    this.ui.scoreTitle.initView(this.hero);
    this.ui.upRareCom.refreshHeroInfo(this.hero);
  }

  /** The answer for another hero, who was shown before, changes nothing. */
  private onGradeChange(id: number) {
    if (id !== this.hero?.Id || isBreakGrade(this.hero.Grade - 1)) return;
    SoundMgr.ins().stopEffect();
    SoundMgr.ins().playSoundById(SoundId.RISE);
  }

  /** A hero who has become a god stands in light. The steps after that are closed until the player has seen it. */
  private refreshHeroRank() {
    const { clickGod } = HeroModel.ins();
    this.state = clickGod ? 'god' : 'default';
    this.showImmoral();
  }

  /** A god can become more: pages of their own show it, once the server has said that he knows himself. */
  private showImmoral() {
    const { hero, ui: { btnGod, tabGroup } } = this, { clickGod, heroRank } = HeroModel.ins();
    if (!hero || heroRank?.Id !== hero.Id) return;
    const canBe = !!call('ImmortalHelper.isImmShow') && hero.Rare >= GOD && (hero.config?.MaxRare ?? 0) > GOD;
    const isShown = (tabGroup.visible = canBe && clickGod);
    btnGod.visible = canBe && !clickGod;
    const { floor } = this;
    if (isShown && this.shownGod !== hero.Id) this.showTabView(0);
    this.shownGod = isShown ? hero.Id : 0;
    if (floor !== this.floor) this.playTween();
    if (!isShown) HeroRareModel.ins().postGodTabChange(0);
  }

  /** Other pages have used what is chosen here. */
  private onPageChange(index: number) {
    if (!index && this.shownGod && this.hero) this.ui.upRareCom.refreshHeroInfo(this.hero);
  }

  private get floor(): number {
    return BAR + (this.shownGod ? STRIP : 0);
  }

  private showGodTween() {
    this.refreshHeroRank();
    this.ui.upRareCom.refreshGod();
    this.playTween();
  }

  private showSteps(hero: HeroItemInfo) {
    const { steps, labMax, upRareCom } = this.ui;
    const isMax = HeroModel.ins().getHeroIsMaxRare(hero);
    labMax.text = isMax ? Lang.MAXRARE : '';
    steps.rows.replaceAll(isMax ? [] : rareSteps(hero.HeroNo, hero.Rare, HeroUpRareHelper.getNextRare(hero.Rare)));
    upRareCom.refreshHeroInfo(hero);
  }

  private playTween() {
    const { bottomGroup } = this.ui;
    Tween.stop(bottomGroup);
    Object.assign(bottomGroup, { alpha: 0.3, bottom: this.floor - 60 });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: this.floor }, 300, 'sineOut');
  }

  private checkOnekeyRareBtn() {
    const { Rare = 0, config } = this.hero ?? {};
    this.ui.btnOnkeyRare.visible =
      Rare === ONE_KEY_RANK && config?.Rare === ONE_KEY_RANK && ActivateUtils.checkIsOpen(Func.HERO_ONE_KEY_RARE, false);
  }

  private onTaoOnekeyRare() {
    Vclose('HeroFrameView');
    HeroRareModel.ins().chooseHero.hero = Object.assign(new HeroItemInfo(), this.hero);
    Vopen('HeroRareView', ONE_KEY_TAB);
  }
}
