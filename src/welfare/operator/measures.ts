import { DAY } from '../../framework/util/seconds';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

const attr = (id: number) => Number(RoleModel.ins().getAttrValue(id));

/** What the operator measures his players by. Times are in seconds. */
export const measures = {
  get grade(): number {
    return attr(RoleAttr.Grade);
  },
  /** Diamonds ever bought. */
  get bought(): number {
    return attr(RoleAttr.TotalRealYBAmount);
  },
  get recharged(): number {
    return attr(RoleAttr.TotalRechargeAmount);
  },
  get online(): number {
    return GameSceneModel.ins().totalOnlineTime;
  },
  get logins(): number {
    return GameSceneModel.ins().totalLoginDays;
  },
  /** How old the role is, in begun days. */
  get days(): number {
    return Math.ceil(Math.ceil(GameSceneModel.ins().serverTime - attr(RoleAttr.Birthday)) / DAY);
  },
};
