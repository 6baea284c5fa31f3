import type { RoleSalkData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';

/** Knows the mascots. */
export class RoleSalkHelper {
  static getDataCnfsByType(type: number): RoleSalkData | undefined {
    const rows: RoleSalkData[] = Object.values(Conf.RoleSalkData);
    const row = rows.find((one) => one.Type === type);
    if (!row) console.warn('看板娘人物表找不到配置>>', type);
    return row;
  }
}
