/*
 * Shows the soul jades of the chosen hero, the suits they form and his score, and plays the
 * opening of the page. Choosing a hero or changing his rank leads to refreshView, which draws the
 * whole page; changes in the bag or of what he wears redraw only the jades and suits, and changed
 * attributes only the score. Effects and tweens begin in onAdded and are ended in onRemoved.
 */
import { BagModel } from '../../bag/BagModel';
import { Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { delayFrame } from '../../framework/event/marks';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { HeroModel } from '../HeroModel';
import { HeroRareModel } from '../rare/HeroRareModel';
import { HeroSoulJadeViewSkin, REST } from './HeroSoulJadeViewSkin';
import { SoulJadeModel } from './SoulJadeModel';

const HELP = 91;
/**
 * In ms: the star chart turns once in 100 seconds, 3.6 degrees a second.
 */
const TURN = 100_000;
const COMING = 500;

/** The fourth page of the hero window: his soul jades, and what they bring together. */
export class HeroSoulJadeView extends BaseTabPane<typeof HeroSoulJadeViewSkin> {
  static override skin: object = HeroSoulJadeViewSkin;
  private hero: HeroItemInfo | null = null;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    const { potentialHelpBtn, btnManage, grp_eff } = this.ui;
    const heroes = HeroModel.ins();
    // Opened without a hero, the page keeps the one it had.
    this.hero = hero ?? this.hero;
    this.addTouchEvent(potentialHelpBtn, () => OpenHelp(HELP));
    this.addTouchEvent(btnManage, () => Vopen('SoulJadeManageView'));
    this.observe(HeroRareModel.ins().postHeroRareChange, this.refreshView);
    this.observe(heroes.setSelectHeroId, this.showHero);
    heroes.onEv('HERO_PROP_CHANGE', this.showScore, this);
    const bag = BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE');
    this.refreshOn(this.showJades, ...heroes.on('HERO_EQUIP_CHANGE'), ...bag);
    createDB({ dbName: 'tianmingliucheng_beijing', aniName: 'loop' }, 0, 0, grp_eff, 0.9, 0.28);
    this.refreshView();
    this.playOpening();
  }

  override onRemoved(): void {
    const { img_bg_1, bottomGroup, grp_eff, grp_eff_1 } = this.ui;
    super.onRemoved();
    // The turning of the chart loops without end, so it has to be stopped by hand.
    Tween.stop(img_bg_1);
    Tween.stop(bottomGroup);
    // onAdded creates the background effect anew each time; without clearing, a second one would
    // lie over the first.
    grp_eff.clear();
    grp_eff_1.clear();
  }

  private showHero(id: number) {
    // An id that isn't found leaves the present hero in place.
    this.hero = HeroModel.ins().heroInfo[id] ?? this.hero;
    this.refreshView();
  }

  @delayFrame(1)
  private refreshView(): void {
    // This runs a frame after the call, and the page may have been taken off the stage by then.
    if (!this.hero || !this.stage) return;
    // The record is read again by its id, so that a replaced one isn't shown in its old state.
    const hero = (this.hero = HeroModel.ins().heroInfo[this.hero.Id] ?? this.hero);
    const [colour, edge] = HeroConfigsHelper.getRareColor(hero.Rare);
    HeroModel.ins().currentHeroId = hero.Id;
    HeroModel.ins().postHeroSelectInFrameView(hero.Id);
    this.ui.lab_heroName.runs = TextFlow(`|C=${colour}&ST=4&SC=${edge}&T=${hero.config?.Name ?? ''}|`);
    this.showJades();
    this.showScore();
  }

  @delayFrame(1)
  private showScore(): void {
    // Without a hero the id 0 is looked up, and the score is left alone if nothing is found.
    const hero = HeroModel.ins().heroInfo[this.hero?.Id ?? 0];
    if (hero && this.stage) this.ui.scoreTitle.initView(hero);
  }

  private showJades() {
    if (!this.hero) return;
    this.ui.soulJadeCom.refreshSoulJade(this.hero);
    this.ui.listSuit.rows.replaceAll(SoulJadeModel.ins().suitsOf(this.hero));
  }

  private playOpening() {
    const { bottomGroup, img_bg_1, grp_eff_1, soulJadeCom } = this.ui;
    playOnce(grp_eff_1, { dbName: 'tianmingliucheng_qianjing', aniName: 'effect' });
    Tween.stop(bottomGroup);
    // Starts 20 lower and faint, at 77, and rises to 97. Stopping the earlier tween first keeps
    // two of them from pulling at the same values.
    Object.assign(bottomGroup, { alpha: 0.3, bottom: REST - 20 });
    Tween.of(bottomGroup).to({ alpha: 1, bottom: REST }, COMING, 'sineOut');
    soulJadeCom.panelAni();
    Tween.stop(img_bg_1);
    // From 0 to 360 the end looks like the beginning, so the loop has no visible jump.
    img_bg_1.rotation = 0;
    Tween.of(img_bg_1, { loop: true }).to({ rotation: 360 }, TURN);
  }
}
