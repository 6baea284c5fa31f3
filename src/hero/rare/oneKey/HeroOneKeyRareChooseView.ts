import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroModel } from '../../HeroModel';
import { CommonPutInView } from '../../pick/CommonPutInView';
import { heroOrder } from '../heroOrder';
import { HeroRareModel } from '../HeroRareModel';
import { goals } from './HeroOneKeyRareTopBtn';
import { isFree } from './OneKeyChoice';

/** Chooses whom to lift at one press: each kind of hero once, as his best copy. */
export class HeroOneKeyRareChooseView extends CommonPutInView {
  override open(page: number, target: HeroItemInfo | null): void {
    super.open(page, target);
  }

  protected override parseParam(page: number, target: HeroItemInfo | null): void {
    const goal = goals[page]!;
    const best = new Map<number, HeroItemInfo>();
    for (const hero of HeroModel.ins().heroes) {
      const known = best.get(hero.HeroNo);
      if (isFree(hero) && hero.config!.MaxRare >= goal && !(known && known.Grade >= hero.Grade)) best.set(hero.HeroNo, hero);
    }
    this.heroInfos = [...best.values()];
    this.ui.labCount.text = '选择要直升的英雄';
    this.selectedHeroId = best.get(target?.HeroNo ?? 0)?.Id ?? null;
  }

  protected override sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    return heroes.sort(heroOrder);
  }

  protected override onPutInClick(): void {
    const hero = this.heroInfos.find(({ Id }) => Id === this.selectedHeroId);
    this.closeSelf();
    if (hero) HeroRareModel.ins().postChooseTargetHero(hero);
  }
}
