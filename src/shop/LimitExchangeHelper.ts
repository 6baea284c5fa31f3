import type { LimitExchangeConfig } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { EXCHANGE_MONEYS } from '../role/RoleAttributes';

/** What limited exchanges offer, and their moneys. */
export class LimitExchangeHelper {
  /** One for each element. */
  static readonly LIMITEXCHANGE_ATTR = EXCHANGE_MONEYS;

  static getLimitConfByThemeId(theme: number): Readonly<Record<number, LimitExchangeConfig>> | undefined {
    return Conf.LimitExchangeConfig[theme];
  }

  static getLimitConfById(theme: number, id: number): LimitExchangeConfig | undefined {
    return Conf.LimitExchangeConfig[theme]?.[id];
  }
}
