import { RoleModel } from '../../../role/RoleModel';
import type { BaseEntity } from '../../sim/entity/BaseEntity';

/** Has the player switched the effects of that cast off? */
export function isLeftOut({ info }: BaseEntity, isRage: boolean): boolean {
  const { effSetting } = RoleModel.ins();
  if (!effSetting) return false;
  if (info._isMagic) return !!effSetting.isCloseQueen;
  if (info._isElf) return !!effSetting.isCloseElf;
  return isRage && !!effSetting.heroNos?.includes(Number(info._modelId));
}
