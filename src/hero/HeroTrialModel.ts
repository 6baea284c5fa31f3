import { BaseModel } from '../framework/event/BaseModel';
import { HeroItemInfo } from '../records/HeroItemInfo';

/** The heroes that the player may try for a while. */
export class HeroTrialModel extends BaseModel {
  private readonly heroes: HeroItemInfo[] = [];

  /** Those of a camp, a career and a rarity; 0 stands for any. */
  getHeroItemInfos(camp = 0, career = 0, rarity = 0): HeroItemInfo[] {
    return HeroItemInfo.filterInfos(this.heroes, camp, career, rarity);
  }
}
