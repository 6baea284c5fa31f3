import { HeroItemInfo } from '../records/HeroItemInfo';

/** Works out fighting powers as the server does. */
export class WarForceFormulaUtils {
  static heroFightCount1({ attr }: { attr: Record<string, number> }): number {
    return Math.round(HeroItemInfo.getScore(attr));
  }
}
