/*
 * Puts the parts from skinSale, with FashionTabItem tabs, over a background and adds money bar and
 * back button.
 */
import type { Parts } from '../../engine';
import { skinSale } from './skinSale';

export const FashionActViewSkin = {
  bgImg: { is: 'Scenery', bottom: -80 },
  ...skinSale('FashionTabItem', 84, 136),
  cmnTopBar: { is: 'CommonMoneyBar', right: 14, top: 16 },
  backBtn: { is: 'BackButton', left: 18, bottom: 22 },
} satisfies Parts;
