import { StarSoulOrderBuyWinView } from './StarSoulOrderBuyWinView';

/** The same for the order of spirits. */
export class SpiritOrderBuyWinView extends StarSoulOrderBuyWinView {
  override imgBgRes = 'img_lingchongzhanling_tanchuang_png';
}
