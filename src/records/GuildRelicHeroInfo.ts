import { GuildMatchHeroInfo } from './GuildMatchHeroInfo';
import { HeroItemInfo } from './HeroItemInfo';

/** A hero as the server tells it in a line-up. */
type Told = Partial<Pick<HeroItemInfo, 'Id' | 'HeroNo' | 'Rare' | 'Grade' | 'FashionNo' | 'Score'>> & { Pos?: number };

/** A place in a line-up of the guild's relics. */
export class GuildRelicHeroInfo extends GuildMatchHeroInfo {
  static disposeHeroInfo({ Pos, ...hero }: Told): GuildRelicHeroInfo {
    const info = new GuildRelicHeroInfo();
    HeroItemInfo.trans2Struct(hero, info);
    if (Pos) info.Pos = Pos;
    return info;
  }
}
