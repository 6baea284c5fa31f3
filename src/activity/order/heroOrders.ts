/*
 * Tells one order from another: which role numbers hold its experience and grade, which event type
 * its tasks have, and which row of the config gives its pictures and font.
 */
import type { HeroOrderCfg } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { MoneyType } from '../../role/MoneyType';
import { ThemeActHelper } from '../theme/ThemeActHelper';

const NEW_HERO = 138;
const GUESTS = 3;

/** What an order counts: its experience, its grade, and the type of its tasks. */
export interface OrderKeys {
  readonly exp: number;
  readonly grade: number;
  readonly tasks: number;
}

export function keysOf(actType: number): OrderKeys {
  if (actType === NEW_HERO) return { exp: MoneyType.NewHeroExp, grade: MoneyType.NewHeroGrade, tasks: 40 };
  // Orders other than 138 share experience and grade, and differ in their tasks alone: 58 for
  // guests, 47 for the rest.
  const tasks = ThemeActHelper.getActType(actType) === GUESTS ? 58 : 47;
  return { exp: MoneyType.YuDragonExp, grade: MoneyType.YuDragonGrade, tasks };
}

/** How an order looks. */
export function lookOf(actType: number, subType: number): HeroOrderCfg {
  const row = Conf.HeroOrderCfg[actType]?.[subType];
  if (!row) console.warn('找不到配置，使用默认配置');
  // An unknown order borrows the look of row 1, 1, which must therefore exist.
  return row ?? Conf.HeroOrderCfg[1]![1]!;
}
