import { BaseModel } from '../framework/event/BaseModel';
import { CampaignHelper } from '../pve/campaign/CampaignHelper';

/** What is known of other players, and how their progress reads. */
export class InformationModel extends BaseModel {
  /** "云海启程 1-5"; empty for a level that there is not. */
  getCampaignData(levelId: number): string {
    const level = CampaignHelper.getLevelCnf(levelId);
    return level ? `${CampaignHelper.getChapterCnfByLevelId(levelId)!.ChapterName} ${level.PassName}` : '';
  }
}
