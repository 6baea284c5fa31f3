import type { canon } from '../../../../build/types/messages';
import { Tween } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { delayFrame } from '../../../framework/event/marks';
import { SoundId } from '../../../framework/sound/SoundId';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { MagicCanonCtrl } from '../../ascension/canon/MagicCanonCtrl';
import { MagicCanonModel } from '../../ascension/canon/MagicCanonModel';
import { STRIP } from '../../ascension/strip';
import { HeroCtrl } from '../../HeroCtrl';
import { HeroModel } from '../../HeroModel';
import { isBreakGrade } from '../../state/gradeRules';
import { BAR } from '../../state/gradeSkin';
import { HeroRareModel } from '../HeroRareModel';
import { HeroUpRareHelper } from '../HeroUpRareHelper';
import { rareSteps } from '../rareSteps';
import { CANON, HeroUpRareViewSkin } from './HeroUpRareViewSkin';

/** The only rank that heroes are lifted from at one press. */
const ONE_KEY_RANK = 4;
const ONE_KEY_TAB = 1;
/** From that rank on heroes are gods. */
const GOD = 19;
/** How long the bottom of the page takes to come and go, and a skill to fly to each place of the canon, in ms. */
const SLIDE = 300;
const FLIGHTS = [300, 200, 200, 300];
/** The middle of a skill among those to choose from, and of a place. */
const [FROM, TO] = [[74, 55], [55, 52]] as const;
/** The picture of the flight looks up. */
const UPRIGHT = 100;

/** The star rank of a hero in his own window. */
export class HeroUpRareView extends BaseTabPane<typeof HeroUpRareViewSkin> {
  static override skin: object = HeroUpRareViewSkin;
  private hero: HeroItemInfo | null = null;
  /** The god whose pages are shown; 0 for none. */
  private shownGod = 0;
  /** The place of his canon that is shown; 0 for none. */
  private place = 0;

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
    this.hearCanon();
    this.setTabParent(this.ui.tabGroup);
    this.addTabPane('Immotal', undefined, 100);
    this.shownGod = 0;
    this.refreshView();
    if (this.hero) SoundMgr.ins().playHeroRandomSound(this.hero.HeroNo, this.hero.FashionNo, this, true);
  }

  /** The window gets its light back. */
  override onRemoved(): void {
    if (this.place) MagicCanonModel.ins().postShowMagicCanon();
    super.onRemoved();
  }

  @delayFrame(1)
  refreshView(): void {
    const { hero } = this;
    if (!hero || !this.stage) return;
    const model = MagicCanonModel.ins();
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    if (this.place) model.postShowMagicCanon();
    model.isChangeEmpower = false;
    this.setMagicItems();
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
    if (!hero || heroRank?.Id !== hero.Id || this.place) return;
    const canBe = !!call('ImmortalHelper.isImmShow') && hero.Rare >= GOD && (hero.config?.MaxRare ?? 0) > GOD;
    const isShown = (tabGroup.visible = canBe && clickGod);
    btnGod.visible = canBe && !clickGod;
    const { floor } = this;
    if (isShown && this.shownGod !== hero.Id) this.showTabView(0);
    this.shownGod = isShown ? hero.Id : 0;
    if (floor !== this.floor) this.playTween();
    if (!isShown) HeroRareModel.ins().postGodTabChange(0);
  }

  /** Other pages have used what is chosen here, and he may have ascended there. */
  private onPageChange(index: number) {
    if (!index && this.shownGod && this.hero) this.showSteps(this.hero);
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
    const { steps, grpMax, headMax, labMax, upRareCom } = this.ui;
    const isMax = HeroModel.ins().getHeroIsMaxRare(hero);
    labMax.text = isMax ? Lang.MAXRARE : '';
    headMax.data = isMax ? hero : null;
    grpMax.visible = isMax;
    upRareCom.visible = !isMax;
    steps.rows.replaceAll(isMax ? [] : rareSteps(hero.HeroNo, hero.Rare, HeroUpRareHelper.getNextRare(hero.Rare)));
    upRareCom.refreshHeroInfo(hero);
  }

  private playTween() {
    const { bottomGroup, grpItem } = this.ui;
    if (this.place) return;
    Tween.stop(bottomGroup);
    grpItem.bottom = this.floor + CANON;
    Object.assign(bottomGroup, { alpha: 0.3, bottom: this.floor - 60, visible: true });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: this.floor }, SLIDE, 'sineOut');
  }

  // His canon

  private hearCanon() {
    const model = MagicCanonModel.ins();
    this.places.forEach((item, i) => this.addTouchEvent(item, () => model.postShowMagicCanon(this.place === i + 1 ? undefined : i + 1)));
    this.observe(model.postShowMagicCanon, this.onShowMagicCanon);
    this.observe(MagicCanonCtrl.ins().changeSkillCallBack, this.onStartAni);
    this.refreshOn(this.setMagicItems, ...model.on('magicCanon'));
  }

  private get places() {
    const { comItem1, comItem2, comItem3, comItem4 } = this.ui;
    return [comItem1, comItem2, comItem3, comItem4];
  }

  /** What flies to a place is shown there when it has come. */
  private setMagicItems() {
    const { hero, ui: { grpItem } } = this, model = MagicCanonModel.ins();
    if (!hero || model.isChangeEmpower) return;
    grpItem.visible = model.hasCanon(hero);
    const { magicNo = 0, magicSkillD2 = [] } = model.getDataByHeroId(hero.Id) ?? {};
    if (grpItem.visible) this.places.forEach((item, i) => {
      item.data = magicSkillD2[i] ?? { heroId: hero.Id, magicNo, magic_pos: i + 1, skill_index: 0 };
    });
  }

  /** The skills for a place take that of the star rank; without a place it comes back. */
  private onShowMagicCanon(place = 0) {
    const { tabGroup, comCanon, bottomGroup, voiceTag } = this.ui;
    this.place = place;
    voiceTag.alpha = place ? 0.25 : 1;
    if (place) tabGroup.visible = false;
    else this.showImmoral();
    if (!place || comCanon.visible) this.showCanon();
    if (!place) return this.playTween();
    if (comCanon.visible) return;
    Tween.stop(bottomGroup);
    Tween.of(bottomGroup).to({ alpha: 0, bottom: this.floor - 60 }, SLIDE, 'sineIn').call(() => this.showCanon());
  }

  private showCanon() {
    const { place, hero, ui: { imgSelect, comCanon, bottomGroup } } = this, item = this.places[place - 1];
    if (item && hero) {
      bottomGroup.visible = false;
      Object.assign(imgSelect, { x: item.x - 4, y: item.y - 7 });
      comCanon.setData(hero.Id, place);
      if (!comCanon.visible) Tween.of(comCanon).set({ alpha: 0 }).to({ alpha: 1 }, SLIDE);
    }
    imgSelect.visible = comCanon.visible = !!item;
  }

  /** The skill that was chosen flies to its place. */
  private onStartAni({ hero_id, skill_index, magic_pos }: canon.S2c_Empower) {
    const { comCanon } = this.ui, model = MagicCanonModel.ins();
    if (!comCanon.visible || hero_id !== this.hero?.Id) return;
    comCanon.updateView();
    const source = comCanon.tileOf(skill_index), target = this.places[magic_pos - 1];
    if (!source || !target) return;
    source.playEffect();
    const start = source.toStage(...FROM), end = target.toStage(...TO);
    const from = this.fromStage(start.x, start.y), to = this.fromStage(end.x, end.y);
    const flight = createDB({ dbName: 'yingxiongfuneng' }, from.x, from.y, this);
    flight.rotation = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + UPRIGHT;
    flight.play('effect1');
    model.isChangeEmpower = true;
    Tween.of(flight).to({ x: to.x, y: to.y }, FLIGHTS[magic_pos - 1]!, 'sineIn').call(() => {
      model.isChangeEmpower = false;
      this.setMagicItems();
      flight.removeSelf();
      target.playEffect();
    });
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
