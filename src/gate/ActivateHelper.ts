import { Conf } from '../framework/config/Conf';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { type Conditions, conditionOf } from './conditions';

/** A condition: what is wanted, and how far the player is. */
export interface Cond {
  Desc: string;
  TarVal: number;
  CurVal: number;
  CurTxt: string;
  Reach: boolean;
}

export interface CondGroup {
  Cond: Cond[];
  Reach: boolean;
}

/** All of `AndCond` must be reached, and one of `OrCond` where there are any. */
export interface FunctionConds {
  AndCond: CondGroup;
  OrCond: CondGroup[];
  Reach: boolean;
}

/** They complete others, or are no conditions of the player. */
const SILENT: readonly string[] = ['CampPassId', 'TowerLv', 'OrCondition', 'OpenServerNo', 'AppArmyEnd'];

/** Works out what a function that is still closed waits for. */
export class ActivateHelper {
  /** Activities and the functions that show them. */
  static readonly ACTIVETE_ATTR: Readonly<Record<number, number>> = {
    1001: 1072, 11100: 1083, 1002: 1147, 1039: 1039, 1003: 1276, 1004: 1283,
  };

  /** Nothing for what is no function. */
  static getCond(id: number): FunctionConds | undefined {
    const row = Conf.ActivateData[id];
    if (!row) {
      console.error(`There is no function ${id}`);
      return undefined;
    }
    const AndCond = ActivateHelper.getCond2(row.Valum ?? {});
    const OrCond = Object.values(row.Valum?.OrCondition ?? {}).map((group) => ActivateHelper.getCond2(group, true));
    return { AndCond, OrCond, Reach: AndCond.Reach && (!OrCond.length || OrCond.some(({ Reach }) => Reach)) };
  }

  /** With `any` one of them is enough. */
  static getCond2(row: Conditions, any = false): CondGroup {
    const keys = Object.keys(row).filter((key) => !SILENT.includes(key));
    const list = keys.map((key) => ActivateHelper.getCondVal(key, Number(row[key as keyof Conditions]), row));
    return { Cond: list, Reach: any ? list.some(({ Reach }) => Reach) : list.every(({ Reach }) => Reach) };
  }

  /** Some conditions need their companions in the row. */
  static getCondVal(key: string, target: number, row: Conditions = {}): Cond {
    const { text, now = () => 0, wanted = () => target } = conditionOf(key);
    const TarVal = wanted(target, row);
    const CurVal = now(row);
    return { Desc: text(TarVal, row), TarVal, CurVal, CurTxt: text(CurVal, row), Reach: CurVal >= TarVal };
  }

  /** What is wanted (1), or how far the player is. */
  static getCondTxt(list: readonly Cond[], mode = 1): string {
    return list.map(({ Desc, CurTxt }) => (mode === 1 ? Desc : CurTxt)).join('，');
  }

  /** Is there nothing left to look forward to? */
  static checkAllOpen(): boolean {
    const previewed = Object.keys(Conf.ActPreviewList).map(Number);
    const waits = (id: number) =>
      !Conf.ActPreviewList[id]!.ShowType && Conf.ActivateData[id] && !ActivateUtils.checkIsOpen(id) &&
      !ActivateHelper.getCond(id)!.Reach;
    return !previewed.some(waits);
  }
}
