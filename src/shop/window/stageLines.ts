import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { RoleModel } from '../../role/RoleModel';

const MAIN_TOWER = 5;

/** How far the player has come, by the shop whose goods wait for that. */
export const stageLines: Readonly<Record<number, () => string>> = {
  1016: () => StringUtils.format(Lang.SHOP_LIMIT_ROLE_GRADE, RoleModel.ins().lv),
  1017: () => StringUtils.format(Lang.SHOP_LIMIT_TOWER_NUM, call('TowerModel.getInfoByKind', MAIN_TOWER) ?? 0),
  1018: () => StringUtils.format(Lang.SHOP_LIMIT_ARENA_NUM, call('ArenaModel.getWinCnt') ?? 0),
  1019: () => StringUtils.format(Lang.SHOP_LIMIT_JINGJIE_NUM, call('JingJieTBModel.getTotalStar') ?? 0),
  1020: () => StringUtils.format(Lang.SHOP_LIMIT_ENDLESSTRIAL, call('EndLessTrialModel.maxStep') ?? 0),
  1029: () => StringUtils.format(Lang.SHOP_LIMIT_EXPEDITION, call('ExpeditionArenaModel.maxStage') ?? 0),
};

/** Some of it is told only to who asks. */
export const stageAsks: Readonly<Record<number, () => void>> = {
  1018: () => call('ArenaCtrl.sendChallengeMsg'),
  1019: () => call('JingJieTBCtrl.sendChaptersUI'),
};
