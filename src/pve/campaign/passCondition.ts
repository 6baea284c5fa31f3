import type { Condition } from '../../gate/conditions';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BattleModel } from './BattleModel';
import { CampaignHelper } from './CampaignHelper';

/** A level of the campaign: levels are compared by how many lie before them, and read by their names. */
export const passCondition: Condition = {
  text: (num) => StringUtils.format(Lang.PREVIEW_COND_CampChapterId, CampaignHelper.getPassByNum(num)?.PassName ?? ''),
  now: () => CampaignHelper.getRealPassCfg(BattleModel.ins().levelId)?.PassNum ?? 0,
  wanted: (chapter, { CampPassId = 0 }) => CampaignHelper.getLevelCnf(CampPassId, chapter)?.PassNum ?? Infinity,
};
