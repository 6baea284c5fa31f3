import { BaseModel } from '../framework/event/BaseModel';
import { HeroItemInfo } from '../records/HeroItemInfo';

/** The heroes that other players lend. */
export class MercenaryModel extends BaseModel {
  private readonly heroes: HeroItemInfo[] = [];

  /** Those of a camp, a career and a rarity; 0 stands for any. */
  getMercenaryByType(camp = 0, career = 0, rarity = 0): HeroItemInfo[] {
    return HeroItemInfo.filterInfos(this.heroes, camp, career, rarity);
  }

  getFightDataById(id: number): HeroItemInfo | undefined {
    return this.heroes.find(({ Id }) => Id === id);
  }
}
