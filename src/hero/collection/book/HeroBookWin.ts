/*
 * Base of the windows that show one hero on up to three tab pages and step to his neighbours. A
 * subclass says through `heroCount` and `heroData` whom it walks through; its `open` calls
 * `keepWalk` before it changes the shared lists, and `showPages` last. The list and index lie
 * outside the window, so `close` puts back what `keepWalk` saved. The page of skins needs data
 * that is either handed to `showPages` or fetched by `askSkins`.
 */
import { Conf } from '../../../framework/config/Conf';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { FashionCtrl } from '../../fashion/FashionCtrl';
import { FashionHelper } from '../../fashion/FashionHelper';
import { GetFashionActType, type SkinPage } from '../../fashion/skinTypes';
import { BookPage } from '../../frame/heroPages';
import { HeroIllustrationStoryHelper as Walk } from '../../HeroIllustrationStoryHelper';
import { HeroIllustrationHeroMainBaseView } from '../HeroIllustrationHeroMainBaseView';
import { HeroIllustrationStoryView } from '../story/HeroIllustrationStoryView';
import { HeroIllustrationHeroView } from './HeroIllustrationHeroView';
import { HeroIllustrationModel } from './HeroIllustrationModel';

/** In the order of their panes. */
export const bookPages: readonly number[] = [BookPage.fashion, BookPage.hero, BookPage.story];
/**
 * Counts the panes in the order in which `initView` adds them: skins 0, hero 1, story 2. It is no
 * value of `BookPage`.
 */
const HERO_PANE = 1;
const TOP = 16;

/** A hero of the handbook: his skins, what he can become, his story. */
export abstract class HeroBookWin extends HeroIllustrationHeroMainBaseView {
  /** Whom other windows walked through before this one. */
  private restore: (() => void) | null = null;
  private hasAllPages = true;

  /** Of `HeroMianViewOpenType`. */
  protected abstract readonly openType: number;
  /** How many heroes it walks through. */
  protected abstract get heroCount(): number;

  override initView(): void {
    super.initView();
    const { comTopView, rareItem } = this.ui;
    comTopView.visible = false;
    rareItem.top = TOP;
    this.addTabPane('FashionView', undefined, 100);
    this.addTabPane(HeroIllustrationHeroView, undefined, 100);
    this.addTabPane(HeroIllustrationStoryView, undefined, 100);
  }

  /**
   * Forgetting the function matters: a second close would otherwise put an old list over what
   * another window has set since.
   */
  override close(): void {
    super.close();
    this.restore?.();
    this.restore = null;
  }

  /** Remembers what the windows below walk through, until this one closes. */
  protected keepWalk(): void {
    // A second opening without a close must not save this window's own list as that of the windows
    // below.
    if (this.restore) return;
    const { tempAllHeros, tempSelectedIdx } = Walk, book = HeroIllustrationModel.ins(), { viewAllHero } = book;
    // Holds the old arrays themselves, not copies, so a subclass must put a new array in their
    // place and not change them.
    this.restore = () => {
      Object.assign(Walk, { tempAllHeros, tempSelectedIdx });
      book.viewAllHero = viewAllHero;
    };
  }

  protected showPages(page: number, mayWalk: boolean, hasAllPages: boolean, skins?: SkinPage): void {
    this._showDirection = mayWalk && this.heroCount > 1;
    this.hasAllPages = hasAllPages;
    this._fashionDatas = skins;
    // Forgets the page shown last, so that opening on the same page again counts as a change.
    this._frameType = -1;
    // Reading `heroData` can close the window, as `HeroIllustrationHeroMainView2` does when its
    // list has nobody at the index.
    if (!this.heroData) return;
    this.showTabs(page);
    this.onToggleChange();
    this.refreshView();
  }

  protected override onToggleChange(): boolean | void {
    const { listTab, rareItem } = this.ui, page = listTab.selectedItem;
    // Skins must be there before their page: `askSkins` fetches them and calls this method again,
    // and by then `_fashionDatas` is set and the way is free.
    if (page === BookPage.fashion && page !== this._frameType && !this._fashionDatas) {
      this.askSkins();
      return false;
    }
    const isDone = this.doToggleChange(this.openType);
    // The skins say themselves whose they are.
    rareItem.visible = this._frameType === BookPage.hero;
    return isDone;
  }

  protected override refreshView(): void {
    super.refreshView();
    const { _heroData: hero, _frameType: page } = this;
    if (!hero) return;
    HeroIllustrationModel.ins().currentCnf = Conf.HeroData[hero.HeroNo]!;
    this.ui.rareItem.setHero(hero);
    // Again after each step, since the next hero may have skins where the last one had none, or
    // the other way round.
    this.showTabs(page);
  }

  /** Grown as far as he can, with what only the player's own hero knows. */
  protected shownHero(heroNo: number, known: Partial<HeroItemInfo> | undefined = FashionHelper.getOwnHero(heroNo)): HeroItemInfo {
    const { Id, GodFashion, GodFashionRed, FashionNo = 0 } = known ?? {};
    // With nothing known, `Id` and both god fashions become undefined and `FashionNo` 0, whatever
    // `heroDataHandle` has put there.
    return Object.assign(this.heroDataHandle(heroNo), { Id, GodFashion, GodFashionRed, FashionNo });
  }

  protected override walk(step: number): void {
    // Adding the count keeps a step back in range: with 5 heroes, (0 - 1 + 5) % 5 is 4, and a step
    // on from 4 gives 0.
    Walk.tempSelectedIdx = (Walk.tempSelectedIdx + step + this.heroCount) % this.heroCount;
    this.refreshView();
    if (this._frameType === BookPage.hero) this.showTabView(HERO_PANE, [this.openType]);
  }

  /** Who has no skins has no page for them. */
  private showTabs(page: number) {
    const { listTab } = this.ui, { HeroNo = 0 } = this.heroData ?? {};
    const pages = this.hasAllPages ? bookPages.filter((one) => one !== BookPage.fashion || HeroNo in Conf.FashionData) : [BookPage.hero];
    // Compares the numbers as text joined by commas, so the rows stay when the pages are the same.
    if (`${pages}` !== `${listTab.rows.items}`) listTab.rows.replaceAll(pages);
    // A page that is not offered gives -1, which becomes 0, the first tab.
    listTab.selectedIndex = this._currTabIdx = Math.max(0, pages.indexOf(page));
  }

  /** What he can wear, only the server knows. */
  private askSkins() {
    const { HeroNo } = this.heroData!;
    FashionCtrl.ins().getFashionInfoNew(HeroNo, GetFashionActType.Handbook, (uiData) => {
      // The answer is dropped if the window has left the stage or the player has walked on to
      // another hero meanwhile.
      if (!this.stage || this.heroData?.HeroNo !== HeroNo) return;
      this._fashionDatas = { heroInfo: FashionHelper.getOwnHero(HeroNo) ?? HeroItemInfo.getHeroItemData(HeroNo), uiData };
      this.showTabs(BookPage.fashion);
      this.onToggleChange();
    });
  }
}
