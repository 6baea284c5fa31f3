import { Conf } from '../../framework/config/Conf';
import { HERO_LOCK_TYPE2 } from '../../framework/util/constants';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroModel } from '../HeroModel';
import { HeroRareModel } from './HeroRareModel';

/** A hero who can rise, and whom he would eat. */
export interface BatchRaise {
  hero: HeroItemInfo;
  eaten: HeroItemInfo[];
  isChosen: boolean;
}

/** All heroes of a rank who can rise at once. Nobody is eaten twice, and nobody who was trained, locked or is needed. */
export function batchRaises(isLow: boolean, rare: number): BatchRaise[] {
  const model = HeroRareModel.ins();
  const heroes = HeroModel.ins().heroes.filter((one) => one.Rare === rare).sort((a, b) => b.Grade - a.Grade);
  const { heroIdList } = HeroModel.ins();
  const { grade: trained } = Conf.HeroCfgData.RareUpLimit;
  const isFree = (one: HeroItemInfo) =>
    one.LockType === HERO_LOCK_TYPE2 && one.Grade < trained && !one.BackupGrade && !one.BingTheVoidSId && !one.BingNormalSId &&
    !heroIdList.includes(one.Id) && one.isEmptyPotential;
  const taken = new Set<number>();
  return heroes.flatMap((hero) => {
    if (taken.has(hero.Id) || !model.getHeroWhetherUpRare4Batch(hero, isLow)) return [];
    const [, , count] = model.getUpRareNeedCnf(hero).needHeros[0]!;
    const fits = (one: HeroItemInfo) => !taken.has(one.Id) && isFree(one) && model.upRareWhetherNeedMeterial(one, 0, hero);
    const eaten = heroes.filter(fits).slice(-count);
    if (eaten.length < count) return [];
    for (const { Id } of [hero, ...eaten]) taken.add(Id);
    return [{ hero, eaten, isChosen: true }];
  });
}
