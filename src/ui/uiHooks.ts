import type { News } from '../framework/view/Ties';
import type { PropItemInfo } from '../records/PropItemInfo';

/** What the widgets ask of the features above them: the bag and the gates fill it in. */
export const uiHooks = {
  /** How many of an item the player has. */
  itemsHeld: (_itemNo: number): number => 0,
  /** The news after which that may be another number. */
  itemsChanged: (): readonly News[] => [],
  /** Shows what a thing is that the player taps: an item, a hero or an amount of money. */
  showTips: (_info: PropItemInfo): void => {},
  showItemTips: (_info: PropItemInfo): void => {},
  /** Does the host keep its players from leaving for a shop? */
  isShopClosed: (): boolean => false,
  /** Leads to where diamonds are bought. */
  recharge: (): void => {},
};
