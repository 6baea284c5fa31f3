import type { FashionData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { AdornModel } from '../../main/self/adorn/AdornModel';

export interface BookSkin {
  heroNo: number;
  fashionNo: number;
  conf: FashionData;
}

/** The book of all skins that there are. */
export class FashionBookModel extends BaseModel {
  /** Whoever has a skin can show himself with it. */
  isActivate(heroNo: number, fashionNo: number): boolean {
    return AdornModel.ins().fashionList.some((one) => one.IsGet && one.HeroNo === heroNo && one.FashionNo === fashionNo);
  }

  getSkins(): BookSkin[] {
    return Object.entries(Conf.FashionData).flatMap(([heroNo, skins]) =>
      Object.entries<FashionData>(skins).map(([fashionNo, conf]) => ({ heroNo: Number(heroNo), fashionNo: Number(fashionNo), conf })));
  }

  /** What the skins count that the player has. */
  getPoints(): number {
    return this.getSkins().reduce(
      (sum, { heroNo, fashionNo, conf }) => sum + (this.isActivate(heroNo, fashionNo) ? (conf.CollectPoint ?? 0) : 0), 0);
  }
}
