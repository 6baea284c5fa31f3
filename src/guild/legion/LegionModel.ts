import type { legion } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

/** The player's legion. Its name and emblem, and his post there, are attributes of his. Raises "LEGION_INFO_CHANGE". */
export class LegionModel extends BaseModel {
  /** Missing until it was asked for. */
  infoData: legion.S2c_info | undefined;

  setInfo(info: legion.S2c_info): void {
    this.infoData = info;
    this.dispatch('LEGION_INFO_CHANGE');
  }

  get id(): number {
    return RoleModel.ins().getAttrValue<number>(RoleAttr.ArmyClubId);
  }

  get post(): number {
    return RoleModel.ins().getAttrValue<number>(RoleAttr.ArmyClubPost);
  }
}
