/*
 * Names for each activity type the panel that shows it; 106 and 112 share one that tells them
 * apart itself.
 */
import type { Panels } from '../theme/ThemePanels';

export default {
  101: ['ThemeGiftView', 'giftPack'],
  106: ['LimitTimeShopView', 'shop'],
  111: ['UpgradeGiftView', 'giftSteps'],
  112: ['LimitTimeShopView', 'heroes'],
  114: ['GulfShopView', 'shop'],
  121: ['ExchangeShopView', 'exchange'],
  131: ['GulfShopView', 'shop'],
  139: ['GulfShopView', 'shop'],
} satisfies Panels;
