import { BaseModel } from '../framework/event/BaseModel';
import { CampaignHelper } from '../pve/campaign/CampaignHelper';
import type { HeroItemInfo } from '../records/HeroItemInfo';

/** What is known of other players, and how their progress reads. */
export class InformationModel extends BaseModel {
  /** The heroes of another player that are looked at, and the one in front. */
  currentAllHeroInfo: readonly HeroItemInfo[] = [];
  selectedIndex = 0;

  /** "云海启程 1-5"; empty for a level that there is not. */
  getCampaignData(levelId: number): string {
    const level = CampaignHelper.getLevelCnf(levelId);
    return level ? `${CampaignHelper.getChapterCnfByLevelId(levelId)!.ChapterName} ${level.PassName}` : '';
  }
}
