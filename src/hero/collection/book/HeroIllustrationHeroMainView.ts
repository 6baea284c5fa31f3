/*
 * Opens the handbook at a hero given by his number and walks through the numbers in `viewAllHero`.
 * After checking the number, `open` saves the old walk, sets the list and the index, and only then
 * shows the pages, since `heroCount` and `heroData` read both.
 */
import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import type { SkinPage } from '../../fashion/skinTypes';
import { HeroIllustrationStoryHelper as Walk } from '../../HeroIllustrationStoryHelper';
import { bookPages, HeroBookWin } from './HeroBookWin';
import { HeroIllustrationModel } from './HeroIllustrationModel';
import { HeroMianViewOpenType } from './HeroMianViewOpenType';

const HERO = 1;

/** The page of a hero in the handbook, for whoever asks by his number. */
export class HeroIllustrationHeroMainView extends HeroBookWin {
  protected readonly openType = HeroMianViewOpenType.Illustration;

  /** `tab` counts skins, hero and story, which only come with all pages. */
  override open(heroNo: number | undefined, hasAllPages = true, mayWalk = false, tab = HERO, skins?: SkinPage): void {
    super.open();
    if (!heroNo || !Conf.HeroData[heroNo]) return this.closeSelf();
    this.keepWalk();
    const book = HeroIllustrationModel.ins();
    // If he may not walk or the list lacks him, the list becomes this hero alone, so `indexOf`
    // below gives 0 and not -1.
    if (!mayWalk || !book.viewAllHero.includes(heroNo)) book.viewAllHero = [heroNo];
    Walk.tempSelectedIdx = book.viewAllHero.indexOf(heroNo);
    this.showPages(bookPages[tab]!, mayWalk, hasAllPages, skins);
  }

  protected override get heroCount(): number {
    return HeroIllustrationModel.ins().viewAllHero.length;
  }

  protected override get heroData(): HeroItemInfo {
    return this.shownHero(HeroIllustrationModel.ins().viewAllHero[Walk.tempSelectedIdx]!);
  }
}
