import { BagModel } from '../../../bag/BagModel';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import type { RewardEntry } from '../../../records/RewardHelp';
import { HeroModel } from '../../HeroModel';
import { exclusiveOf, ExclusiveStatus, exclusiveStatus } from '../../state/wornPlaces';
import { type ExclusiveCost, ExclusiveEquipHelper } from './ExclusiveEquipHelper';

/** Knows the exclusive items of heroes: each hero's own record says how far his has come. */
export class ExclusiveEquModel extends BaseModel {
  /** The heroes who are used up for the next level, in order. */
  sellectHeroArr: HeroItemInfo[] = [];
  /** What comes back for the item that was asked about last. */
  destroyBackInfo: readonly RewardEntry[] = [];

  getExclusive(heroId: number): BagItemInfo | undefined {
    const { HeroNo = 0 } = HeroModel.ins().heroInfo[heroId] ?? {};
    return ExclusiveEquipHelper.getExclusive(HeroNo, heroId);
  }

  /** Can the player pay the next step of a hero's item? */
  getIsRed(hero: HeroItemInfo | undefined): boolean {
    const piece = hero && exclusiveOf(hero);
    if (!piece) return false;
    const status = exclusiveStatus(hero);
    const isActive = status === ExclusiveStatus.ACTIVE;
    const { HeroNo, Rare } = hero, { ItemNo, Streng = 0 } = piece;
    if (status === ExclusiveStatus.CLOSED || (isActive && ExclusiveEquipHelper.getUpGradeLimit(HeroNo, Streng) > Rare)) return false;
    const costs = isActive ? ExclusiveEquipHelper.getCostInfo(ItemNo, Streng, HeroNo) : ExclusiveEquipHelper.getActive(HeroNo);
    const isHeld = ({ Type, itemNo, num, rare = 0 }: ExclusiveCost) =>
      (Type === 'hero' ? ExclusiveEquipHelper.getCanCostHero(hero, rare).length : BagModel.ins().getItemNum(itemNo)) >= num;
    return costs.length > 0 && costs.every(isHeld);
  }

  /** The player has thought better of it: the selection is again what it was. */
  @post
  postresertSelectData(heroes: readonly HeroItemInfo[]) {
    this.sellectHeroArr = [...heroes];
  }

  @post
  postChangeSelectDatas(heroes: readonly HeroItemInfo[]) {
    this.sellectHeroArr = [...heroes];
  }

  /** All of them, as the server knows them. */
  @post
  postExclusiveEquAll(items: readonly { hero_id: number; grade: number }[]) {
    const grades = new Map(items.map(({ hero_id, grade }) => [hero_id, grade]));
    for (const hero of HeroModel.ins().heroes) hero.ExclusiveGrade = grades.get(hero.Id) ?? -1;
    this.postExclusiveUpdate();
  }

  /** Something about them has changed. */
  @post postExclusiveUpdate() {}

  @post
  postActive(heroId: number) {
    this.postExclusiveUpdate();
    return heroId;
  }

  @post
  postUpGrade(heroId: number) {
    this.postExclusiveUpdate();
    return heroId;
  }

  @post
  postEquDestroyUI(back: readonly RewardEntry[]) {
    this.destroyBackInfo = back;
  }

  @post
  postEquDestroy(heroId: number) {
    this.postExclusiveUpdate();
    return heroId;
  }
}
