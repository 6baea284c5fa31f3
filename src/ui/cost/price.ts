import type { MoneyType } from '../../role/MoneyType';
import { RoleHelper } from '../../role/RoleHelper';
import type { CostInfo } from './Cost';

type MoneyKey = Lowercase<keyof typeof MoneyType>;

/** So much of an item by its number, or of a money by its key: `price('cash', 200)`. */
export const price = (what: number | MoneyKey, needNum: number): CostInfo =>
  typeof what === 'number' ? { itemNo: what, needNum } : { type: RoleHelper.getMoneyId(what), needNum };
