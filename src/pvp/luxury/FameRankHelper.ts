import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';

/** Reads the ranking of the fame hall. Its players are asked for in a way of their own. */
export class FameRankHelper extends CmnRankHelper {
  static override getFightType = (): number => 1;
  static override getSerType = (): number => 19;

  static override getSelfBaseData(rank: number) {
    return { ...super.getSelfBaseData(rank), fight: RoleModel.ins().getAttrValue(RoleAttr.CamMaxScore) };
  }
}
