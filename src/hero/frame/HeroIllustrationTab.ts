/*
 * Decides when a tab in the handbook windows carries a red mark. The drawing and the base
 * behaviour come from HeroDetailsTab; here the news to listen to and the rule for red are
 * replaced. The hero is found through the list and index that the windows share in
 * HeroIllustrationStoryHelper.
 */
import { liveViewNamed } from '../../framework/view/View';
import { feature } from '../../framework/event/features';
import { members } from '../../framework/event/names';
import { HeroIllustrationStoryHelper } from '../HeroIllustrationStoryHelper';
import { HeroModel } from '../HeroModel';
import { HeroDetailsTab } from './HeroDetailsTab';
import { BookPage } from './heroPages';

const news = members(
  'HeroIllustrationModel.postslot', 'HeroIllustrationModel.postHeroIllustrationUpdate', 'FavorModel.postFavorHeroRed',
  'FavorModel.postUpdateHeroIdx', 'HeroModel.postHeroFashion',
);

/** A tab of the windows that show heroes of the handbook. */
export class HeroIllustrationTab extends HeroDetailsTab {
  protected override hearNews(): void {
    this.refreshOn(this.updateRP, ...news);
  }

  protected override isRed(): boolean {
    const { tempAllHeros, tempSelectedIdx: at } = HeroIllustrationStoryHelper;
    const hero = tempAllHeros[at];
    const isWalking = hero && !liveViewNamed('HeroIllustrationHeroMainView');
    // While HeroIllustrationHeroMainView is open, the index points into viewAllHero instead; no
    // entry there gives 0.
    const no: number = isWalking ? hero.HeroNo : (feature('HeroIllustrationModel')?.viewAllHero?.[at] ?? 0);
    if (this.data === BookPage.story) return !!feature('HeroIllustrationModel')?.getRedPoint(1, no);
    if (this.data === BookPage.fashion) return HeroModel.ins().getRedPoint(7, no);
    // Favour looks at the shared list in either case, and pages other than these three stay
    // without a mark.
    return this.data === BookPage.favour && !!hero && !!feature('FavorModel')?.getRedPoint(1, hero.HeroNo);
  }
}
