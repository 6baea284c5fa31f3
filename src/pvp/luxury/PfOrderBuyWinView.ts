/*
 * Fits the shared purchase window to this order: level and base config are read through getters,
 * so the window sees the model's present level rather than a copy from its opening.
 */
import type { PfOrderBase } from '../../../build/types/tables';
import { StarSoulOrderBuyWinView } from '../../ui/order/StarSoulOrderBuyWinView';
import { LuxuryGiftHelp } from './LuxuryGiftHelp';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** Sells the high side of the order of all platforms. */
export class PfOrderBuyWinView extends StarSoulOrderBuyWinView {
  override imgBgRes = 'img_zhizunzhanling_tanchuang_png';

  override get orderLv(): number {
    return LuxuryGiftModel.ins().level;
  }

  override get cfgData(): PfOrderBase {
    return LuxuryGiftHelp.getBaseCfg();
  }
}
