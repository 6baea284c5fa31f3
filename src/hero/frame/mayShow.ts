import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../main/gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { HeroPage } from './heroPages';

/** May the player go to that page of a hero of that level? If not, he is told why. */
export function mayShow(page: number, grade: number): boolean {
  if (page === HeroPage.godEquip) return ActivateUtils.checkIsOpen(Func.GOD_EQUIP, true, false);
  if (page === HeroPage.soulJade) return hasSoulJades() && isGrown(grade, Conf.HunYuConf.OpenGrade);
  return page !== HeroPage.potential || isGrown(grade, Conf.PotentialConf.OpenGrade);
}

/** At a level of the player, or at a lower one once the server is old enough. */
function hasSoulJades(): boolean {
  const { Open1, Open2: [day, level] } = Conf.HunYuConf, { lv } = RoleModel.ins();
  const has = lv >= Open1 || (GameSceneModel.ins().serverOpenDay >= day && lv >= level);
  if (!has) Toast.popTip(StringUtils.format(Lang.SOUL_JADE_NOT_OPEN_TIPS, Open1, day, level));
  return has;
}

function isGrown(grade: number, open: number): boolean {
  if (grade < open) Toast.popTip(StringUtils.format(Lang.HERO_OPEN_TIPS, open));
  return grade >= open;
}
