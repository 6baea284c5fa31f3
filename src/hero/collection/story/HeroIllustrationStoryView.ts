/*
 * Shows a hero's drawing with his past and voices below it, and a preview in which the words give
 * way to the drawing. Choosing a tab either fills the paper or, for the preview, starts it and
 * refuses the choice. Fingers on the middle layer, a pinch and the slider all act on one StoryArt,
 * which holds scale and place; the flags for preview, two fingers, slider and drag keep these
 * gestures from disturbing each other. Tweens and timers run on after a call returns, so they are
 * stopped before new ones begin and when the view is removed.
 */
import { type Touch, Tween } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { delayFrame } from '../../../framework/event/marks';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { TouchUtil } from '../../../framework/util/TouchUtil';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroHelper } from '../../HeroHelper';
import { HeroModel } from '../../HeroModel';
import { switchGodForm } from '../../switchGodForm';
import { HeroIllustrationCtrl } from '../book/HeroIllustrationCtrl';
import { HeroIllustrationModel } from '../book/HeroIllustrationModel';
import { eHeroIllustrationStoryTabType as Tab, type StoryTab } from './eHeroIllustrationStoryTabType';
import { HeroIllustrationStorySkin, SLIDER } from './HeroIllustrationStorySkin';
import { voiceKey } from './HeroIllustrationVoiceRenderer';
import { StoryArt } from './StoryArt';

const FADE = 250;
const SOON = 100;
const SLIDE = 60;
/** A longer touch is a drag. */
const LONG = 500;
const HINT = { rest: -20, up: 200 } as const;

/** The story of a hero: his drawing, his past, his voice. */
export class HeroIllustrationStoryView extends BaseTabPane<typeof HeroIllustrationStorySkin> {
  static override skin = HeroIllustrationStorySkin;

  /** Can he show himself as a god here? */
  protected readonly hasGodForm: boolean = true;
  /**
   * Replaced by the model's record when his god form changes, so read it afresh and do not keep a
   * copy.
   */
  private _hData!: HeroItemInfo;
  /** The content that is shown; the preview never stays chosen. */
  private _tabIdx = -1;
  private _isPreview = false;
  private readonly art = new StoryArt(this.ui.gpImage, this.ui.gpDb);
  /** The scale at which two fingers came down. */
  private curScale = 1;
  private doubleTouching = false;
  private slidering = false;
  private isDrag = false;

  /**
   * The hero must be set first, as all that follows reads him. The drawing is made without
   * refreshing a tab, because the tab index may still be that of an earlier hero; tab 0 is then
   * shown explicitly. The middle layer fades in only once the words have arrived.
   */
  override onAdded([hero]: [HeroItemInfo]): void {
    this._hData = hero;
    this.listen();
    const { comTab, middle, gpContent } = this.ui;
    comTab.rows.replaceAll(this.tabsOf(hero.HeroNo));
    this.showGod();
    this.showHeroInfo(false);
    comTab.selectedIndex = 0;
    this.showTab(0);
    this.endPreview();
    middle.alpha = gpContent.alpha = 0;
    this.slideContent(true, () => Tween.of(middle).to({ alpha: 1 }, SOON));
  }

  /**
   * Timers of this view are dropped as well, or the fade-in and the long-touch check could still
   * run after it has gone.
   */
  override onRemoved(): void {
    super.onRemoved();
    HeroIllustrationModel.ins().currentCnf = null;
    this.endPreview();
    SoundMgr.ins().stopHeroEffect();
    TimerMgr.ins().removeAll(this);
    this.art.leave();
  }

  protected override addEvents(): void {
    super.addEvents();
    const { listVoice, comClose, comTab, middle, slider, btnGod } = this.ui;
    listVoice.rows.replaceAll([]);
    comClose.setDesc(Lang.CLOSE_EMPTY_TIPS2);
    HeroIllustrationCtrl.ins().heroManualInfo();
    // Refusing keeps the former tab chosen, which is how the preview never becomes the selected
    // one.
    this.addEUIEvent(comTab, 'selecting', (signal) => {
      if (!this.selectTab(signal.data)) signal.refuse();
    });
    this.addTouchEvent(btnGod, () => switchGodForm(this._hData));
    // A tap ends the preview only if it was neither part of a pinch nor a long touch.
    this.addTouchEvent(middle, () => this._isPreview && !this.doubleTouching && !this.isDrag && this.showPreView(false));
    this.addEUIEvent(middle, 'down', this.fingerDown);
    this.addEUIEvent(middle, 'move', this.fingerMoves);
    this.addEUIEvent(slider, 'down', () => (this.slidering = true));
    // The slider speaks in shares: 50 of 100 sets 0.5. The pinch goes the other way and writes the
    // share back to the slider.
    this.addEUIEvent(slider, 'change', () => (this.art.share = slider.value / slider.max));
    for (const end of ['up', 'upOutside', 'lost'] as const) {
      this.addEUIEvent(middle, end, this.fingerUp);
      this.addEUIEvent(slider, end, () => (this.slidering = false));
    }
    // The scale is kept once as the pinch begins, since later ratios are multiplied with it.
    // Taking the live scale instead would compound them at each move.
    const begin = () => {
      this.doubleTouching = true;
      this.curScale = this.art.scale;
    };
    TouchUtil.createTwoTouch(this, (ratio) => this.pinch(ratio), begin, () => (this.doubleTouching = false));
  }

  private listen() {
    this.observe(HeroIllustrationModel.ins().postslot, () => this.showHeroInfo());
    HeroModel.ins().onEv('HERO_GODMC_STAUE', this.godChanged, this);
  }

  // Who he is

  private tabsOf(heroNo: number): StoryTab[] {
    // Without a past the voices move up to index 0, so tabs are told apart by type and not by
    // index.
    const past = heroNo in Conf.HeroHistory ? [{ type: Tab.History, iconRes: 'img_yxws_wangshi_png', heroNo }] : [];
    return [...past, { type: Tab.Voice, iconRes: 'img_yxws_yuying_png', heroNo }, { type: Tab.Preview, iconRes: 'img_yxws_yulan_png' }];
  }

  private showHeroInfo(isDrawn = true) {
    const { labName, labTitle, imgCamp, imgCareer } = this.ui;
    const { Name = '', HeroTitle = '', Camp, Career } = Conf.HeroData[this._hData.HeroNo] ?? {};
    labName.text = Name;
    labTitle.text = HeroTitle;
    imgCamp.source = `com_camp_${Camp}_png`;
    imgCareer.source = `img_public_career_${Career}_png`;
    // A refresh fills the current tab again, as the model may now answer otherwise about owning
    // him. It leaves the drawing alone, and with it the scale that the player has set.
    if (isDrawn) this.showTab(this._tabIdx);
    else this.setHeroImage();
  }

  private setHeroImage() {
    const { imgBg, slider } = this.ui, { HeroNo, FashionNo } = this._hData;
    // Every new drawing starts from scale 1 with the slider in the middle.
    this.curScale = 1;
    slider.value = 50;
    imgBg.source = HeroHelper.getStoryBg(HeroNo, FashionNo);
    this.art.show(this._hData);
    this.showSlider();
  }

  private showSlider() {
    this.ui.gpSlider.visible = this.art.scaleOpen;
  }

  // His god form

  private showGod() {
    const { gpGod, btnGod } = this.ui, { GodMoveUI, GodStateUI } = Conf.HeroData[this._hData.HeroNo] ?? {};
    // Needs both a window that allows god forms and a god picture in the hero's configuration.
    gpGod.visible = this.hasGodForm && !!(GodMoveUI ?? GodStateUI);
    btnGod.red = this._hData.GodFashionRed === 1;
  }

  private godChanged() {
    // If the model does not hold this hero, the one already shown stays.
    this._hData = HeroModel.ins().heroInfo[this._hData.Id] ?? this._hData;
    this.showGod();
    this.setHeroImage();
  }

  // What is told of him

  /** The preview begins instead of staying chosen. */
  private selectTab(index: number): boolean {
    if (this.ui.comTab.rows.at(index)?.type === Tab.Preview) {
      this.showPreView();
      return false;
    }
    this.showTab(index);
    return true;
  }

  private showTab(index: number) {
    const { comTab, comHistory, listVoice } = this.ui, { HeroNo, FashionNo } = this._hData, { type } = comTab.rows.at(index) ?? {};
    // Noted before the check for ownership, so that a later refresh fills the tab that was asked
    // for.
    this._tabIdx = index;
    if (!HeroIllustrationModel.ins().isHasHero(HeroNo)) {
      this.state = 'noHero';
      return;
    }
    this.state = type === Tab.History ? 'history' : 'voice';
    if (type === Tab.History) return comHistory.showHistory(HeroNo);
    const said = SoundMgr.getCViewSoundTitles(voiceKey(HeroNo, FashionNo), true);
    listVoice.rows.replaceAll(said.map((title) => ({ title, heroNo: HeroNo, fashionNo: FashionNo })));
  }

  /** The words leave the screen to the drawing, or come back. */
  private showPreView(isOn = true) {
    const { comClose, gpSlider } = this.ui;
    this._isPreview = isOn;
    // An earlier slide may still be under way when the player turns back quickly; stopping it
    // keeps two tweens from pulling at one part.
    Tween.stop(gpSlider);
    Tween.of(gpSlider).to({ bottom: isOn ? SLIDER.preview : SLIDER.rest }, FADE);
    this.slideContent(!isOn);
    this.onMoveModel(isOn);
    Tween.stop(comClose);
    const way = Tween.of(comClose);
    if (isOn) {
      comClose.visible = true;
      way.to({ bottom: HINT.up }, FADE);
      HeroIllustrationModel.ins().postHeroStoryPreview(0);
      return;
    }
    // The hint stays visible while it sinks, and only at the end is it hidden and the model told
    // with 1. On the way in, 0 is posted at once.
    way.to({ bottom: HINT.rest }, FADE).call(() => {
      comClose.visible = false;
      HeroIllustrationModel.ins().postHeroStoryPreview(1);
    });
  }

  /** At once, as when another hero comes. */
  private endPreview() {
    const { comClose, gpSlider } = this.ui;
    for (const part of [comClose, gpSlider]) Tween.stop(part);
    Object.assign(comClose, { bottom: HINT.rest, visible: false });
    gpSlider.bottom = SLIDER.rest;
    // The flag is read before it is cleared, so nothing is posted here if no preview was on.
    if (this._isPreview) HeroIllustrationModel.ins().postHeroStoryPreview(1);
    this._isPreview = false;
  }

  private slideContent(isIn: boolean, there?: () => void) {
    const { gpContent, grpName } = this.ui;
    // Set at once and not after the fade, so that words on their way out take no touches.
    gpContent.touchable = gpContent.childrenTouchable = isIn;
    for (const part of [gpContent, grpName]) {
      Tween.stop(part);
      Tween.of(part).to({ alpha: isIn ? 1 : 0, offsetY: isIn ? 0 : SLIDE }, FADE);
    }
    // Waits as long as the tweens above last.
    if (there) TimerMgr.ins().delayTimer(FADE, there, this);
  }

  @delayFrame(3)
  private onMoveModel(isPreview: boolean): void {
    this.art.move(isPreview);
  }

  // Fingers

  private pinch(ratio: number) {
    const { slider } = this.ui;
    // While a finger holds the slider the pinch is ignored, or both would set the scale by turns.
    if (!this.art.scaleOpen || this.slidering) return;
    // From a kept scale of 1.2, a ratio of 1.1 asks for 1.32. The slider then follows the share
    // that the drawing reports, not the scale asked for.
    this.art.scaleTo(this.curScale * ratio);
    slider.value = this.art.share * slider.max;
  }

  private fingerDown(touch: Touch) {
    // Cleared on the next touch and not on lifting, so that the tap handler can still tell a drag
    // from a tap.
    this.isDrag = false;
    TimerMgr.ins().delayTimer(LONG, this.fingerStays, this);
    if (this._isPreview && this.art.dragOpen) this.art.take(touch);
  }

  private fingerStays() {
    this.isDrag = true;
  }

  private fingerMoves(touch: Touch) {
    // With two fingers down or the slider held, moves belong to those gestures and must not shift
    // the drawing.
    if (!this.doubleTouching && !this.slidering) this.art.drag(touch);
  }

  private fingerUp() {
    // A touch lifted before 500 never becomes a drag.
    TimerMgr.ins().remove(this.fingerStays, this);
    this.art.letGo();
  }
}
