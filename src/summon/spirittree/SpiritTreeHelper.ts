import type { elfformation } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { type AttrRow, AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { CostInfo } from '../../ui/cost/Cost';
import type { MoneyRecord } from '../../ui/money/MoneyRecord';
import { ON_TREE, SpiritHelper } from '../spirit/SpiritHelper';

const HIDE_RED = 'hideBagUpstarRed';

/** What the windows of the spirit tree ask. */
export class SpiritTreeHelper {
  /** Does the player want no red points for spirits in the bag that can rise? */
  static getHideBagUpstarRedState(): boolean {
    return CommonUtils.getCheckBState(HIDE_RED);
  }

  static updHideBagUpstarRedState(isHidden: boolean): void {
    CommonUtils.saveLocalStorage(HIDE_RED, isHidden ? 1 : 0);
  }

  // Grades

  /** What it costs to reach a grade: the item, then gold. Nothing beyond the last one. */
  static getUpCosts(grade: number): CostInfo[] {
    const records = SpiritHelper.getTreeUpCost(grade) ?? [];
    return records.toReversed().map(({ id, moneyType, compareParams }) => {
      return { ...(id ? { itemNo: id } : { type: moneyType! }), needNum: compareParams!.num };
    });
  }

  /** What heroes gain by the tree. */
  static getHeroAttrs(grade: number): AttrRow[] {
    const { heroAtrrNo = 0, heroPrecent } = SpiritHelper.getTreeUpGradeAttr(grade) ?? {};
    return SpiritHelper.getTreeOnHeroAttr(heroPrecent, SpiritHelper.getSpiritAttr(heroAtrrNo));
  }

  /** The same, with what the next grade adds. */
  static getNextHeroAttrs(grade: number): AttrRow[] {
    const rows = AttrUtil.compareAttrArr(SpiritTreeHelper.getHeroAttrs(grade), SpiritTreeHelper.getHeroAttrs(grade + 1));
    return rows.map((row) => {
      const { beforValue, beforNum = 0, attrNum, isPrecent } = row, gain = `${attrNum - beforNum}${isPrecent ? '%' : ''}`;
      return { ...row, attrValue: `${beforValue}${StringUtils.format(Lang.SPIRIT_HERO_ATRR, gain)}` };
    });
  }

  static write(rows: readonly AttrRow[]): string {
    return rows.map(({ attrName, attrValue }) => `${attrName}+${attrValue}`).join('　');
  }

  // Spirits

  /** The stacks of an item that can be spent; those in a line-up come last. */
  static getLoose(itemNo: number): BagItemInfo[] {
    const loose = BagModel.ins().getBagInfoByItemNo(itemNo).filter(({ IsWarElf }) => IsWarElf !== ON_TREE);
    return loose.sort((a, b) => (a.IsWarElf ?? 0) - (b.IsWarElf ?? 0));
  }

  /** What released spirits leave behind, the same things together. */
  static getLeft(spirits: readonly Pick<BagItemInfo, 'ItemNo' | 'Amount'>[]): MoneyRecord[] {
    const sums = new Map<number | string, MoneyRecord>();
    for (const { ItemNo, Amount } of spirits) {
      const { Rare, Star = 1 } = Conf.ItemData[ItemNo]!;
      for (const record of SpiritHelper.getDelBackInfo(Rare, Star, Amount)) {
        const key = record.id ?? `money ${record.moneyType}`, known = sums.get(key);
        if (known) known.compareParams!.num += record.compareParams!.num;
        else sums.set(key, record);
      }
    }
    return [...sums.values()];
  }

  // Plans

  static getPlanName({ name, seq }: Pick<elfformation.Preset, 'name' | 'seq'>): string {
    return name || `${Lang.PROGRESS_NAME}${seq}`;
  }
}
