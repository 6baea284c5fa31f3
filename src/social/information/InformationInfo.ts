import type { hero } from '../../../build/types/messages';
import { Vopen } from '../../framework/view/ViewMgr';
import { InformationModel } from './InformationModel';
import type { OtherHero } from './OtherHero';

/** A hero of another player, or several, as the server answers who has asked for one. */
interface Found {
  readonly onwerName: string;
  readonly ownerPhoto: number | string;
  readonly hero?: Partial<hero.HeroInfo> | readonly Partial<hero.HeroInfo>[] | undefined;
  readonly heroId?: number;
  readonly heroNo?: number;
}

/** Another player with his heroes, as `OthersHeroFV` shows them. */
export class InformationInfo {
  Name = '';
  Photo: number | string = 0;
  ClubName = '';
  Heros: OtherHero[] = [];

  /** Shows them, beginning with the one who was asked for. */
  static lookOtherHeroData({ onwerName, ownerPhoto, hero = [], heroId, heroNo }: Found): void {
    const model = InformationModel.ins(), info = new InformationInfo();
    info.Heros = [hero].flat().map((one) => model.setHeroAttr(one));
    Object.assign(info, { Name: onwerName, Photo: ownerPhoto });
    const byId = info.Heros.findIndex(({ Id }) => Id === heroId);
    const index = byId < 0 && heroNo ? info.Heros.findIndex(({ HeroNo }) => HeroNo === heroNo) : byId;
    model.setCurrentHeroInfo(info, Math.max(0, index));
    Vopen('OthersHeroFV', info, Math.max(0, index));
  }
}
