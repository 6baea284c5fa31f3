import type { ActivateData } from '../../../../build/types/tables';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { RoleAttr } from '../../../login/role/RoleAttr';
import { RoleModel } from '../../../login/role/RoleModel';
import { GameSceneModel } from '../../../login/scene/GameSceneModel';

const SHOP_SEEN = 'LEGIONSHOP_SHOP_STATE';
const isOnExpedition = () => !!RoleModel.ins().getAttrValue(RoleAttr.ClubExped);

/** Once the guild has been on an expedition its shop stays. */
function hasExpeditionShop(): boolean {
  const wasSeen = CommonUtils.getCheckBState(SHOP_SEEN);
  if (!wasSeen && isOnExpedition()) CommonUtils.saveCheckBState(SHOP_SEEN, true);
  return wasSeen || isOnExpedition();
}

/** What functions want besides being opened, by their numbers. Each feature adds its own; the others want nothing. */
export const specialChecks: Record<number, () => unknown> = {
  1191: () => RoleModel.ins().questionSurveyData?.is_open,
  1273: () => [1260, 1150].some((id) => ActivateUtils.checkIsOpen(id)),
  1345: hasExpeditionShop,
  1421: isOnExpedition,
};

/** What those read who come too early to functions whose row does not say it all. Added in the same way. */
export const ownTips: Record<number, (row: ActivateData) => string> = {
  1131: ({ Valum }) =>
    StringUtils.format(Lang.GUILD_MATCH_OPEN_TIPS, (Valum?.ServerStartTime ?? 0) - GameSceneModel.ins().serverOpenDay),
  1273: () => Lang.ACT_NOT_OPEN,
};
