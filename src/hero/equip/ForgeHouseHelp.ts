import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import type { Attrs } from '../../records/HeroItemInfo';

/** What awakening a piece takes and brings. */
export class ForgeHouseHelp {
  /** The last two keys change places in the table. */
  static getEquipAwakConf(first: number, second: number, third: number, fourth: number): Attrs | null {
    return Conf.EquipAwakeData[first]?.[second]?.[fourth]?.[third] ?? null;
  }

  /** Can all of it be paid? Else the first item that is short. */
  static getIsShowAwakeRed(costs: readonly (readonly [itemNo: number, count: number])[]): { isRed: boolean; itemNo?: number } {
    const short = costs.find(([no, count]) => count > BagModel.ins().getGoodsNumByNo(no));
    return short ? { isRed: false, itemNo: short[0] } : { isRed: true };
  }
}
