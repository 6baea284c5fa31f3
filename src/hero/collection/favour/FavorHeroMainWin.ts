import { SoundId } from '../../../framework/sound/SoundId';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import type { ViewClass } from '../../../framework/view/View';
import { Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { BookPage } from '../../frame/heroPages';
import { HeroIllustrationStoryHelper } from '../../HeroIllustrationStoryHelper';
import { HeroIllustrationHeroMainBaseView, STORY_SOUND } from '../HeroIllustrationHeroMainBaseView';
import { HeroOtherIllustrationStoryView } from '../story/HeroOtherIllustrationStoryView';
import { FAVOUR_RULES } from './FavorHelper';
import { FavorHeroView } from './FavorHeroView';
import { FavorModel } from './FavorModel';

const PAGES: readonly number[] = [BookPage.favour, BookPage.story];
const FAVOUR = 0;
const STORY = 1;

/** A hero with what he feels for the player, and with his story. */
export class FavorHeroMainWin extends HeroIllustrationHeroMainBaseView {
  override titNameSource = 'img_biaoti_hgd_ysz_png';
  private _isShowArrow = true;
  /** Windows of the handbook walk through other heroes while they are open. */
  private _tempAllHero: readonly HeroItemInfo[] = [];
  private _tempSelectedIdx = 0;

  static showView(index: number, heroes: readonly HeroItemInfo[], tab: number, mayWalk = true): void {
    if (HeroIllustrationStoryHelper.checkStoryOpenByTabIdx(tab, PAGES)) Vopen('FavorHeroMainWin', index, heroes, tab, mayWalk);
  }

  override initView(): void {
    super.initView();
    this.addTabPane(FavorHeroView, undefined, 100);
    this.addTabPane(HeroOtherIllustrationStoryView, undefined, 100);
    this.ui.listTab.rows.replaceAll(PAGES);
  }

  override open(index: number, heroes: readonly HeroItemInfo[], tab = FAVOUR, mayWalk = true): void {
    super.open();
    this._isShowArrow = mayWalk;
    this.share(heroes, index);
    if (!this.heroData) return;
    this.ui.listTab.selectedIndex = this._currTabIdx = tab;
    this.onToggleChange();
    this.refreshView();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.observe(FavorModel.ins().postUpdateHero, this.followHero);
    this.addEUIEvent(Vmgr, 'close', this.windowClosed);
  }

  protected override onStoryPreview(isOver?: number): void {
    super.onStoryPreview(isOver);
    if (this._isShowArrow) this.showStoryArrows(!!isOver);
  }

  protected override onToggleChange(): boolean {
    const { listTab, comTopView } = this.ui, page = listTab.selectedItem;
    if (!this.checkStoryOpen() || page === undefined || page === this._frameType) return false;
    this.showArrow(page, this._isShowArrow);
    this._frameType = page;
    comTopView.visible = page === BookPage.favour;
    if (page === BookPage.favour) {
      SoundMgr.ins().playSoundById(SoundId.TAP);
      this.showTabView(FAVOUR, HeroIllustrationStoryHelper.tempAllHeros);
      this.setBtnHelp(FAVOUR_RULES);
    } else {
      SoundMgr.ins().playSoundById(STORY_SOUND);
      this.showTabView(STORY, [this.heroData]);
    }
    this._currTabIdx = listTab.selectedIndex;
    return true;
  }

  protected override refreshView(): void {
    super.refreshView(STORY);
    FavorModel.ins().postUpdateHeroIdx();
  }

  protected override get heroData(): HeroItemInfo | undefined {
    const { tempAllHeros, tempSelectedIdx: at } = HeroIllustrationStoryHelper, hero = tempAllHeros[at];
    if (hero) return Object.assign(this.heroDataHandle(hero.HeroNo), { FashionNo: hero.FashionNo });
    console.error('没有可显示的英雄', tempAllHeros, at);
    this.closeSelf();
    return undefined;
  }

  protected override walk(step: number): void {
    const { tempAllHeros: heroes, tempSelectedIdx: at } = HeroIllustrationStoryHelper;
    this.share(heroes, (at + step + heroes.length) % heroes.length);
    this.refreshView();
  }

  private share(heroes: readonly HeroItemInfo[], index: number) {
    HeroIllustrationStoryHelper.tempAllHeros = this._tempAllHero = heroes;
    HeroIllustrationStoryHelper.tempSelectedIdx = this._tempSelectedIdx = index;
  }

  /** The list has changed: the same hero stays. He says nothing for it, or each gift would cut him short. */
  private followHero() {
    const shown = this._tempAllHero[this._tempSelectedIdx], heroes = FavorModel.ins().getHeroAry;
    const index = heroes.findIndex(({ HeroNo }) => HeroNo === shown?.HeroNo);
    if (index >= 0) this.share(heroes, index);
  }

  private windowClosed({ data: type }: { data?: ViewClass }) {
    if (type?.name === 'HeroIllustrationHeroMainView') this.share(this._tempAllHero, this._tempSelectedIdx);
  }
}
