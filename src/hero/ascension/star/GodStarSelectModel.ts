import { Conf } from '../../../framework/config/Conf';
import { post } from '../../../framework/event/marks';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { HeroModel } from '../../HeroModel';
import { HeroRareModel, type RareReadiness, Readiness } from '../../rare/HeroRareModel';
import { HeroRareSelectModel, type Needs } from '../../rare/HeroRareSelectModel';
import type { HeroUpRareCache } from '../../rare/HeroUpRareCache';
import { type GodStar, GodStarHelp } from '../GodStarHelp';

/** Which star is shown, and what the player has chosen for it. */
export abstract class GodStarSelectModel extends HeroRareSelectModel {
  mapNo = 1;
  asteriskNo = 1;
  actXingTu: unknown[] = [];

  get currentHeroInfo(): HeroItemInfo | undefined {
    return HeroModel.ins().currentHeroInfo;
  }

  get upRareCache(): HeroUpRareCache {
    return HeroRareModel.ins().upRareCache;
  }

  @post
  changeMap(map: number, star: number) {
    this.mapNo = map;
    this.asteriskNo = star;
  }

  @post
  changeAsteriskNo(star: number) {
    this.asteriskNo = star;
  }

  getAsteriskCnf({ HeroNo }: HeroItemInfo): GodStar | undefined {
    return GodStarHelp.getAsteriskCnf(HeroNo, this.mapNo, this.asteriskNo);
  }

  // What it costs

  override getNeedCnf(hero: HeroItemInfo, rare = hero.Rare): Needs | undefined {
    return needsOf(hero, this.getAsteriskCnf(hero), rare);
  }

  override getUpRareNeedCnf(hero: HeroItemInfo) {
    const needHeros = this.getNeedCnf(hero)?.NeedHero ?? [];
    const needItems = (this.getAsteriskCnf(hero)?.NeedItems ?? []).map(({ ItemNo, ItemCnt }): [number, number] => [ItemNo, ItemCnt]);
    return { needHeros, needItems, breakStoneNum: 0, all: [...needHeros, ...needItems] };
  }

  /** `maxLen` is how many are still missing. */
  override getSelectAryData(place: HeroItemInfo & { index: number; currRare?: number }) {
    const { selectDatas, maxLen, arr } = this.choiceFor(place.index, this.getNeedCnf(place, place.currRare || place.Rare));
    return { selectDatas, maxLen: maxLen - selectDatas.length, arr };
  }

  /** Heroes at their last rank have stars to unlock, and can be eaten for them. */
  protected override lastRankOf(): number {
    return Infinity;
  }

  /** Are there enough heroes for the shown star? */
  whetherUpStar(hero: HeroItemInfo): RareReadiness {
    const { NeedHero } = this.getNeedCnf(hero) ?? {};
    return NeedHero ? HeroRareModel.ins().checkNeedHeros(hero, NeedHero) : { canUpRare: false, priority: Readiness.SHORT };
  }
}

/** Heroes whom the table doesn't know at that rank have nothing to unlock. */
export function needsOf(hero: HeroItemInfo, star: GodStar | undefined, rare = hero.Rare): Needs | undefined {
  return Conf.GodStarHeroNeed[star?.HeroEatNo ?? 0]?.[rare]?.[hero.config?.Camp ?? 0];
}
