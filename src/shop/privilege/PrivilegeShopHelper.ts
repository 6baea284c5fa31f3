import type { PrivilegeShopData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { PrivilegeShopModel, PrivilegeTipsKey, PrivilegeTipsType } from './PrivilegeShopModel';

/** What the tables say of privileges. */
export class PrivilegeShopHelper {
  /** Those that the player was reminded of since the start. */
  static readonly onceLoginTypes: number[] = [];

  static getPrivilegeShopData(): Readonly<Record<number, PrivilegeShopData>> {
    return Conf.PrivilegeShopData;
  }

  static getWishingPondDrawCnfByType(id: number): PrivilegeShopData | undefined {
    return Conf.PrivilegeShopData[id];
  }

  /** Reminds the player, once before the next start, of one that has run out. */
  static checkOpenTipsView(id: number): void {
    const model = PrivilegeShopModel.ins(), [, info] = model.getInfoById(id);
    if (!PrivilegeTipsType.includes(id) || !info?.buy_cnt || model.getForever(id).is) return;
    const isOver = !GameSceneModel.ins().getLeftTime(info.end_time ?? 0), isQuiet = CommonUtils.getCheckBState(PrivilegeTipsKey + id);
    if (isOver && !isQuiet && !PrivilegeShopHelper.onceLoginTypes.includes(id)) Vopen('PrivilegeShopTipsView', id);
  }
}
