/*
 * Walks through the hero records that the windows share and shows each with the ids and the skin
 * of his own record. If skins are handed in for a hero other than the selected one, he becomes the
 * whole list until the window closes.
 */
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import type { SkinPage } from '../../fashion/skinTypes';
import { HeroIllustrationStoryHelper as Walk } from '../../HeroIllustrationStoryHelper';
import { HeroBookWin } from './HeroBookWin';
import { HeroMianViewOpenType } from './HeroMianViewOpenType';

/** The same for the heroes whom the window below walks through. */
export class HeroIllustrationHeroMainView2 extends HeroBookWin {
  protected readonly openType = HeroMianViewOpenType.Hero_List;

  override open(page: number, mayWalk = true, skins?: SkinPage): void {
    super.open();
    // Must come before the list is replaced below, or closing would bring back the replacement.
    this.keepWalk();
    const { heroInfo } = skins ?? {};
    if (heroInfo && Walk.tempAllHeros[Walk.tempSelectedIdx]?.HeroNo !== heroInfo.HeroNo) {
      Object.assign(Walk, { tempAllHeros: [heroInfo], tempSelectedIdx: 0 });
    }
    this.showPages(page, mayWalk, true, skins);
  }

  protected override get heroCount(): number {
    return Walk.tempAllHeros.length;
  }

  protected override get heroData(): HeroItemInfo | undefined {
    // An empty list or an index outside it gives no hero; the window then closes and callers must
    // cope with undefined.
    const { tempAllHeros, tempSelectedIdx: at } = Walk, hero = tempAllHeros[at];
    if (hero) return this.shownHero(hero.HeroNo, hero);
    console.error('没有可显示的英雄', tempAllHeros, at);
    this.closeSelf();
    return undefined;
  }
}
