import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import type { FoodMenu } from '../theme/links/ThemeFoodData';

/** What a dish is called, and how fine it is. */
export class CardFoodHelp {
  static getMenuName({ no }: Pick<FoodMenu, 'no'>): string {
    return Conf.CardFoodMenu[no]?.Name ?? '';
  }

  static getMenuRareName({ no }: Pick<FoodMenu, 'no'>): string {
    return Lang.CARDFOOD_RARES[(Conf.CardFoodMenu[no]?.Rare ?? 1) - 1] ?? '';
  }
}
