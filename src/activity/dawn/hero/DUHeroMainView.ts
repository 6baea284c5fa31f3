/*
 * Shows one hero with his power, skills and four pages, and lets the player walk to the others
 * where changes are allowed. `open` sets what the arrows may do and `present` then fills
 * everything for a hero, both at the start and after each step. The hero on show is also put into
 * DawnUnrealModel and InformationModel, where other views look for him, and `close` clears the
 * first of these. Posts from MagicCanonModel darken the window and swap the page with the paper;
 * closeCanon undoes that, and runs before another page or hero appears.
 */
import { Tween } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { MagicCanonModel } from '../../../hero/ascension/canon/MagicCanonModel';
import { HeroPage } from '../../../hero/frame/heroPages';
import { BAR } from '../../../hero/state/gradeSkin';
import { type HeroSkill, skillsOf } from '../../../hero/state/skillRules';
import { InformationModel } from '../../../social/information/InformationModel';
import type { OtherHero } from '../../../social/information/OtherHero';
import { DawnUnrealModel } from '../DawnUnrealModel';
import { DUHeroGuideWin } from '../guide/DUHeroGuideWin';
import { DUHeroMainViewSkin } from './DUHeroMainViewSkin';

/** The pages, and what each of them shows. */
const pages = [
  [HeroPage.state, 'DUHeroEquipPanel'], [HeroPage.rare, 'DUHeroMagicPanel'], [HeroPage.potential, 'DUHeroPotentialPanel'],
  [HeroPage.godEquip, 'DUHeroSkillPanel'],
] as const;

/**
 * Shared by the mask and by the timer of the swap, so the page rises just when the dark is
 * complete.
 */
const FADE = 300;
const DARK = 0.7;
/** How far the paper moves. */
const BELOW = 157;
const Tip = { SKILL: 1, OF_RANK: 3 } as const;

/** A hero of the dream of dawn. Where his things can be changed, the arrows walk through the others. */
export class DUHeroMainView extends BaseWin<typeof DUHeroMainViewSkin> {
  static override skin: object = DUHeroMainViewSkin;

  private hero!: OtherHero;
  private canAdjust = false;
  /**
   * The heroes that the arrows walk through, in this order; when empty, the arrows do nothing.
   */
  private ids: readonly number[] = [];
  private index = 0;
  /**
   * True while the page lies over the paper, so that closeCanon knows whether there is a swap to
   * undo.
   */
  private isRaised = false;

  override initUI(): void {
    super.initUI();
    const { tabView, listTab, listSkill, rareSkill, btnLeft, btnRight, btnGuide, imgMask } = this.ui, model = DawnUnrealModel.ins();
    this.setTabParent(tabView);
    for (const [, pane] of pages) this.addTabPane(pane, undefined, 100);
    listTab.rows.replaceAll(pages.map(([page]) => page));
    this.addEUIEvent(listTab, 'selected', () => this.showPane());
    this.addTouchList(listSkill, ({ item }) => this.showSkill(item));
    this.addTouchEvent(rareSkill, () => this.showSkill(rareSkill.data));
    this.addTouchEvent(btnLeft, () => this.walk(-1));
    this.addTouchEvent(btnRight, () => this.walk(1));
    this.addTouchEvent(btnGuide, () => DUHeroGuideWin.show(this.hero));
    // A tap on the dark posts no place, which closes the canon here and in the panel alike.
    this.addTouchEvent(imgMask, () => MagicCanonModel.ins().postShowMagicCanon());
    this.observe(MagicCanonModel.ins().postShowMagicCanon, this.onShowMagicCanon);
    this.observe(model.updateHeroData, this.heroesChanged);
  }

  override open(hero: OtherHero, canAdjust = false, ids: readonly number[] = []): void {
    super.open();
    const { btnLeft, btnRight, listTab } = this.ui;
    // Must be set before closeCanon, which gives the arrows back according to canAdjust. The model
    // gets the same value for the views that ask it.
    this.canAdjust = DawnUnrealModel.ins().isCanEquip = canAdjust;
    this.ids = ids;
    // indexOf gives -1 for a hero who isn't in the list; the walk then starts from the first.
    this.index = Math.max(0, ids.indexOf(hero.Id));
    btnLeft.visible = btnRight.visible = canAdjust;
    this.closeCanon();
    // The first page is chosen before `present`, which shows the page that is selected.
    listTab.selectedIndex = 0;
    this.present(hero);
  }

  override close(): void {
    super.close();
    Tween.stop(this.ui.down);
    // Also takes away a swap that is still waiting, which would otherwise run on a closed window.
    this.closeCanon();
    SoundMgr.ins().stopHeroEffect();
    DawnUnrealModel.ins().curHeroData = null;
  }

  private heroesChanged() {
    // The model may hold a new object for the same Id, so it is looked up again; if the Id is
    // gone, the old one stays. Only the power is drawn anew, not the page.
    this.hero = DawnUnrealModel.ins().heroDataMap[this.hero.Id] ?? this.hero;
    this.showPower();
  }

  private walk(step: number) {
    const { ids } = this;
    if (!ids.length) return;
    // Adding the length keeps the sum from going below zero. With 5 ids, a step left from 0 gives
    // (0 - 1 + 5) % 5 = 4, and a step right from 4 gives 10 % 5 = 0.
    this.index = (this.index + step + ids.length) % ids.length;
    const hero = DawnUnrealModel.ins().heroDataMap[ids[this.index]!];
    // An id without a hero in the map leaves the present one on show.
    if (hero) this.present(hero);
  }

  // What it shows

  private present(hero: OtherHero) {
    const { rareItem, voiceTag, bgImg, air, effect, labInfo } = this.ui, { HeroNo, FashionNo = 0, config } = hero;
    // Set first, because the power, the skills and the page below all read this.hero.
    this.hero = DawnUnrealModel.ins().curHeroData = hero;
    const shown = InformationModel.ins().setHeroAttr(hero), camp = Conf.HeroData[HeroNo]?.Camp ?? 0;
    // Tips ask there who is looked at.
    Object.assign(InformationModel.ins(), { currentAllHeroInfo: [shown], selectedIndex: 0 });
    rareItem.setHero(hero);
    voiceTag.showHero(hero);
    bgImg.source = `hero_details_back_${camp}_jpg`;
    air.camp = camp;
    this.showPower();
    labInfo.text = config?.Info ?? '';
    effect.show(HeroNo, FashionNo);
    this.showSkills();
    this.showPane();
  }

  private showPower() {
    this.ui.heroAttr.setData(this.hero, true);
    this.ui.scoreTitle.initView(this.hero);
  }

  private showSkills() {
    const { listSkill, rareSkill } = this.ui, { hero } = this, skills = skillsOf(hero);
    // A hero without a RareSkillGroup looks up entry 0; whether the skill shows depends on whether
    // an entry is found.
    const ofRank = Conf.HeroSkillDes[hero.config?.RareSkillGroup ?? 0];
    listSkill.rows.replaceAll(skills);
    // Taken out of the layout as well as hidden, so that the row of skills is centred without a
    // gap.
    rareSkill.visible = rareSkill.inLayout = !!ofRank;
    // Its redIndex follows on from the list: with 3 skills at 0 to 2 it gets 3. Type 2 makes
    // showSkill open the other kind of tip.
    if (ofRank) rareSkill.data = { heroId: hero.Id, redIndex: skills.length, skillConfig: ofRank, type: 2 };
  }

  private showSkill({ skillConfig, type }: HeroSkill) {
    const { Grade, Rare: rare } = this.hero, skillNo = skillConfig.SkillLv[0]?.SkillNo ?? 0;
    // The skill of his rank rises with that.
    Vopen('CmnSkillTip', type === 1 ? { type: Tip.SKILL, lv: Grade, rare, skillNo } : { type: Tip.OF_RANK, lv: rare, rare, skillNo });
  }

  private showPane() {
    // Closed first, so that the new page doesn't come up raised over a dark window.
    this.closeCanon();
    this.showTabView(this.ui.listTab.selectedIndex, this.hero);
  }

  /** The paper sinks away, or comes back. */
  panelAni(hides: boolean, done?: () => void, owner?: object): void {
    const { down } = this.ui;
    // A paper told to return while it still sinks would otherwise be moved by two tweens at once.
    Tween.stop(down);
    // `done` runs only after the paper has sunk by 157; on the way back it isn't called.
    if (hides) Tween.of(down).to({ alpha: 0, bottom: BAR - BELOW }, FADE, 'sineOut').call(() => done?.call(owner));
    else Tween.of(down).set({ alpha: 0.3, bottom: BAR - BELOW }).to({ alpha: 1, bottom: BAR }, FADE, 'sineOut');
  }

  // His canon

  private onShowMagicCanon(place?: number) {
    const { imgMask, btnLeft, btnRight } = this.ui;
    if (!place) return this.closeCanon();
    // While the dark is up, another place changes only the text in the panel. A second swap would
    // put the page back under the mask.
    if (imgMask.visible) return;
    btnLeft.visible = btnRight.visible = false;
    imgMask.visible = true;
    Tween.of(imgMask).set({ alpha: 0 }).to({ alpha: DARK }, FADE);
    // Waits for the fade, so that the layers change places in the dark; closeCanon removes this
    // timer if it comes sooner.
    TimerMgr.ins().delayTimer(FADE, this.swapPane, this);
  }

  /** The page lies over the paper while it shows a place of the canon. */
  private swapPane() {
    // The two trade indices, so calling this twice restores the order. With the page at 7, the
    // mask at 8 and the paper at 9, the page goes to 9 and the paper to 7, which leaves the mask
    // between them.
    const { down, tabView } = this.ui, [first, second] = [this.indexOf(down), this.indexOf(tabView)], isUp = first > second;
    // The lower index is filled first and the higher one after it, so that the second move settles
    // the final order.
    this.add(isUp ? down : tabView, Math.min(first, second));
    this.add(isUp ? tabView : down, Math.max(first, second));
    this.isRaised = isUp;
  }

  private closeCanon() {
    const { imgMask, btnLeft, btnRight } = this.ui;
    // Stands before the check for the mask, so a waiting swap is dropped in every case.
    TimerMgr.ins().remove(this.swapPane, this);
    Tween.stop(imgMask);
    // Nothing was opened, so the arrows are left as they are; `open` has already set them itself.
    if (!imgMask.visible) return;
    imgMask.visible = false;
    // Closed during the fade, the swap hasn't happened yet and there is nothing to turn back.
    if (this.isRaised) this.swapPane();
    btnLeft.visible = btnRight.visible = this.canAdjust;
  }
}
