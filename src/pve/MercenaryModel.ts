import { Lang } from '../framework/config/Lang';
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

  /** Is a hero barred from a line-up, in which another lent one stands or not? One of them can fight at a time. */
  isCanBattelFigtht(_fightType: number, _id: number, hasOther: boolean): boolean {
    return hasOther;
  }

  /** Why he is barred. */
  isNoCanBattelFigthtTips(_fightType: number, _id: number): string {
    return Lang.FIGHT_MERAY_ID;
  }
}
