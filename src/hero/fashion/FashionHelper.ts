import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil, type AttrRow } from '../../records/AttrUtil';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { BookPage } from '../frame/heroPages';
import { HeroModel } from '../HeroModel';
import type { SkinReply } from './skinTypes';

/** Knows the skins of heroes. */
export class FashionHelper {
  /** Has that hero anything to wear? */
  static checkFashionOpen(heroNo: number): boolean {
    return !!Conf.FashionData[heroNo];
  }

  /** Has the player a hero of that number, or had he one? */
  static isHasHero(heroNo: number): boolean {
    return HeroModel.ins().heroes.some(({ HeroNo }) => HeroNo === heroNo) || !!call('HeroIllustrationModel.isHasHero', heroNo);
  }

  /** The skin that an item gives, or that a card lends. */
  static skinOf(itemNo: number): { heroNo: number; fashionNo: number } | null {
    const { FHeroNo, FashionNo = 0, UseSkinCar: card } = Conf.ItemData[itemNo]?.RelaKey ?? {};
    if (card) return { heroNo: card.HeroNo, fashionNo: card.FashionNo };
    return FHeroNo ? { heroNo: FHeroNo, fashionNo: FashionNo } : null;
  }

  /** What a skin adds to its hero. */
  static getAttrs(heroNo: number, fashionNo: number): AttrRow[] {
    return AttrUtil.getAttrArr(Conf.FashionData[heroNo]?.[fashionNo]?.Attrs ?? {});
  }

  /** "青衣剑客·霜雪" as styled text, the second part smaller. */
  static getName(heroNo: number, fashionNo: number): string {
    return `${Conf.HeroData[heroNo]?.Name ?? ''}·|S=24&T=${Conf.FashionData[heroNo]?.[fashionNo]?.FashionName ?? ''}|`;
  }

  /** The strongest of the player's heroes of that number. */
  static getOwnHero(heroNo: number): HeroItemInfo | undefined {
    let best: HeroItemInfo | undefined;
    for (const hero of HeroModel.ins().heroes) {
      if (hero.HeroNo === heroNo && hero.Score > (best?.Score ?? 0)) best = hero;
    }
    return best;
  }

  /** Shows what a hero can wear, with one of his skins chosen; also for a hero whom the player has not got. */
  static showSkins(uiData: SkinReply, sellFinNO = 0): void {
    const heroInfo = FashionHelper.getOwnHero(uiData.hero_no) ?? HeroItemInfo.getHeroItemData(uiData.hero_no);
    Vopen('HeroIllustrationHeroMainView2', BookPage.fashion, false, { heroInfo, uiData, sellFinNO });
  }
}
