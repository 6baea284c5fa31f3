/*
 * Lists who can be lifted to the goal of a page and posts the chosen one to HeroRareModel, from
 * where the one-press view takes him up.
 */
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { CommonPutInView } from '../../pick/CommonPutInView';
import { heroOrder } from '../heroOrder';
import { HeroRareModel } from '../HeroRareModel';
import { goals } from './HeroOneKeyRareTopBtn';
import { liftable } from './OneKeyChoice';

/** Chooses whom to lift at one press. */
export class HeroOneKeyRareChooseView extends CommonPutInView {
  override open(page: number, target: HeroItemInfo | null): void {
    super.open(page, target);
  }

  protected override parseParam(page: number, target: HeroItemInfo | null): void {
    this.heroInfos = liftable(goals[page]!);
    this.ui.labCount.text = '选择要直升的英雄';
    // Compared by HeroNo, because the list may offer another copy of the same hero than the
    // target.
    this.selectedHeroId = this.heroInfos.find(({ HeroNo }) => HeroNo === target?.HeroNo)?.Id ?? null;
  }

  protected override sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    return heroes.sort(heroOrder);
  }

  protected override onPutInClick(): void {
    // With nobody selected the window just closes and the old target stays.
    const hero = this.heroInfos.find(({ Id }) => Id === this.selectedHeroId);
    this.closeSelf();
    if (hero) HeroRareModel.ins().postChooseTargetHero(hero);
  }
}
