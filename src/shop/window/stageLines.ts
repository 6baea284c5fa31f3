import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { EndLessTrialModel } from '../../pve/endless/EndLessTrialModel';
import { JingJieTBModel } from '../../pve/chapters/JingJieTBModel';
import { MAIN_TOWER } from '../../pve/tower/TowerConst';
import { TowerModel } from '../../pve/tower/TowerModel';
import { RoleModel } from '../../role/RoleModel';

/** How far the player has come, by the shop whose goods wait for that. */
export const stageLines: Readonly<Record<number, () => string>> = {
  1016: () => StringUtils.format(Lang.SHOP_LIMIT_ROLE_GRADE, RoleModel.ins().lv),
  1017: () => StringUtils.format(Lang.SHOP_LIMIT_TOWER_NUM, TowerModel.ins().getInfoByKind(MAIN_TOWER)),
  1018: () => StringUtils.format(Lang.SHOP_LIMIT_ARENA_NUM, call('ArenaModel.getWinCnt') ?? 0),
  1019: () => StringUtils.format(Lang.SHOP_LIMIT_JINGJIE_NUM, JingJieTBModel.ins().getTotalStar()),
  1020: () => StringUtils.format(Lang.SHOP_LIMIT_ENDLESSTRIAL, EndLessTrialModel.ins().maxStep),
  1029: () => StringUtils.format(Lang.SHOP_LIMIT_EXPEDITION, call('ExpeditionArenaModel.maxStage') ?? 0),
};
