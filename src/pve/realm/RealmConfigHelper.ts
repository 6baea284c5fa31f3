import type { EctypeDailyBuyData, EctypeDailyLevData } from '../../../build/types/tables';
import type { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { RedTipsParams } from '../../role/RedPointHelper';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';

/** What an attempt costs: the money as `RoleAttr` names it. */
export interface RealmPrice {
  money: string;
  amount: number;
}

/** What the tables say of the daily realm. */
export class RealmConfigHelper {
  /** The red point of each type. */
  static readonly realmRedPointNo: Readonly<Record<number, RedTipsParams>> = {
    1: { redNo: [19101] }, 2: { redNo: [19102] }, 3: { redNo: [19103] }, 4: { redNo: [19104] },
  };

  /** The functions that open its types. */
  static get realmFuncId(): readonly number[] {
    return Object.values(Conf.EctypeDailyBaseData).map(({ FuncOpenNo }) => FuncOpenNo);
  }

  static getLvCnf(type: number, level: number): EctypeDailyLevData | undefined {
    return Conf.EctypeDailyLevData[type]?.[level];
  }

  /** By how many were bought before. */
  static getBuyCnfsMap(buyNo: number): Readonly<Record<number, EctypeDailyBuyData>> {
    return Conf.EctypeDailyBuyData[buyNo] ?? {};
  }

  /** The price of the next attempt after so many; behind the end of the table it stays as it is. */
  static getPrice(type: number, bought: number): RealmPrice {
    const rows = RealmConfigHelper.getBuyCnfsMap(Conf.EctypeDailyBaseData[type]?.BuyNo ?? 0);
    const { NeedItem = {} } = rows[bought] ?? rows[Math.max(...Object.keys(rows).map(Number))] ?? {};
    const [money, amount] = Object.entries(NeedItem).at(-1) ?? ['RealYuanBao', 0];
    return { money, amount };
  }

  static canPay({ money, amount }: RealmPrice): boolean {
    return RoleModel.ins().getAttrValue(RoleHelper.getAttrId(money) ?? -1) >= amount;
  }

  /** The free attempts that are left; behind them, those that were bought. */
  static showBattleNum(label: Label, bought: number, free: number): void {
    label.text = bought && !free ? `${Lang.REALM_BOUGHT}${bought}` : `${Lang.HOOK_NUM_FREE_DESC}${free}`;
  }
}
