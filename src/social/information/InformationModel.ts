import type { hero } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { CampaignHelper } from '../../pve/campaign/CampaignHelper';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { OtherHero } from './OtherHero';

/** What is known of other players, and how their progress reads. */
export class InformationModel extends BaseModel {
  /** The heroes of another player that are looked at, and the one in front. */
  currentAllHeroInfo: readonly HeroItemInfo[] = [];
  selectedIndex = 0;

  get currentHeroInfo(): HeroItemInfo | undefined {
    return this.currentAllHeroInfo[this.selectedIndex];
  }

  /** The record of somebody else's hero with his attributes, from what the server tells of him. */
  setHeroAttr(info: Partial<hero.HeroInfo> | HeroItemInfo): OtherHero {
    if (info instanceof OtherHero) return info;
    return info instanceof HeroItemInfo ? Object.assign(new OtherHero(), info) : new OtherHero().fill(info);
  }

  /** "云海启程 1-5"; empty for a level that there is not. */
  getCampaignData(levelId: number): string {
    const level = CampaignHelper.getLevelCnf(levelId);
    return level ? `${CampaignHelper.getChapterCnfByLevelId(levelId)!.ChapterName} ${level.PassName}` : '';
  }
}
