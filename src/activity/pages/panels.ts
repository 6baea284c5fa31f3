/*
 * Ties the number of a tab's kind to the name of the view that draws it and a second name beside
 * it. `satisfies` checks the shape but keeps the literal names in the type.
 */
import type { Panels } from '../theme/ThemePanels';

export default {
  102: ['RechargeGoalsView', 'diamond'],
  103: ['ConsumeGoalsView', 'ticket'],
  104: ['EventSignView', 'signIn'],
  107: ['DreamLandTabView', 'boss'],
  109: ['LimitExchangeView', 'exchange'],
  113: ['CollectWordsView', 'title'],
  120: ['GuildAdvTabView', 'explore'],
  124: ['RechargeRebateView', 'welfare'],
  128: ['ChiefNotesView', 'tasks'],
  140: ['ActPackageView', 'bag'],
  145: ['SevenInvestView', 'monthCard'],
  157: ['FullDiscountView', 'ticket'],
} satisfies Panels;
