import type { Parts } from '../../engine';
import { skinSale } from './skinSale';

export const FashionActViewSkin = {
  bgImg: { is: 'Picture', midX: 0, bottom: 0, width: 720, height: 1560 },
  ...skinSale('FashionTabItem', 84, 136),
  cmnTopBar: { is: 'CommonMoneyBar', right: 14, top: 16 },
  backBtn: { is: 'BackButton', left: 18, bottom: 22 },
} satisfies Parts;
