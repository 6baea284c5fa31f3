import { Conf } from '../framework/config/Conf';
import type { PropItemInfo } from './PropItemInfo';

/** A hero who has been drawn or won, as cards present him. */
export class TakeCardInfo {
  HeroNo = 0;
  Name = '';
  /** His star rank. */
  Rare = 0;
  Rarity = 0;
  Camp = 0;
  FashionNo = 0;
  CardIcon: number | string = 0;
  /** His place in the draw. */
  Index = 0;
  /** Does he present himself? */
  IsShowDesc = false;
  IsNewHero = false;
  /** What a trial of heroes says of him. */
  trialInfo: unknown = null;

  static createCardInfo(heroNo: number, trialInfo: unknown = null): TakeCardInfo {
    const { Name = '', Rare = 0, Rarity = 0, Camp = 0 } = Conf.HeroData[heroNo] ?? {};
    return Object.assign(new TakeCardInfo(), { HeroNo: heroNo, Name, Rare, Rarity, Camp, CardIcon: heroNo, trialInfo });
  }

  /** The card of a hero among rewards. */
  static ofReward({ ItemNo, Rare, FashionNo }: PropItemInfo): TakeCardInfo {
    return Object.assign(TakeCardInfo.createCardInfo(ItemNo), Rare && { Rare }, FashionNo && { FashionNo });
  }
}
