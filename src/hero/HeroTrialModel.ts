import { BaseModel } from '../framework/event/BaseModel';
import { HeroItemInfo } from '../records/HeroItemInfo';
import { GameSceneModel } from '../role/GameSceneModel';

/** The heroes that the player may try for a while. */
export class HeroTrialModel extends BaseModel {
  private readonly heroes: HeroItemInfo[] = [];

  /** Those of a camp, a career and a rarity; 0 stands for any. */
  getHeroItemInfos(camp = 0, career = 0, rarity = 0): HeroItemInfo[] {
    return HeroItemInfo.filterInfos(this.heroes, camp, career, rarity);
  }

  /** Has the player no time left with that hero? */
  isExpire(id: number): boolean {
    const hero = this.heroes.find(({ Id }) => Id === id);
    return !hero || !GameSceneModel.ins().getLeftTime(hero.trialEndTime ?? 0);
  }

  /** Marks the record of a hero whom the player tries until then. */
  appendTrialInfo<T extends HeroItemInfo>(hero: T, trialEndTime: number): T {
    return Object.assign(hero, { isTrial: true, isMercenary: 0, trialEndTime });
  }
}
