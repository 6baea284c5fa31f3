/*
 * Fills the refund window with one item and hands it two requests. The preview request only asks
 * what would come back, the send request does the reset, and both pass the server's reward list to
 * the callback they are given.
 */
import { Lang } from '../../../framework/config/Lang';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { price } from '../../../ui/cost/price';
import { RefundWin } from '../../../ui/reward/RefundWin';
import { HeroModel } from '../../HeroModel';
import { ExclusiveEquCtrl } from './ExclusiveEquCtrl';
import { ExclusiveEquipHelper } from './ExclusiveEquipHelper';

/** An exclusive item is set back: all that its levels have cost comes back. */
export class ExclusiveEquipRebackView extends RefundWin {
  override titNameSource = 'img_biaoti_bnagpai_bplb_cz_ysz_png';

  override open(piece: BagItemInfo): void {
    super.open();
    // The hero's id travels as text in WearId, as bagInfo writes it.
    const heroId = Number(piece.WearId);
    const { HeroNo = 0 } = HeroModel.ins().heroInfo[heroId] ?? {};
    // No cost comes back when the level has no Reset amount, and then the offer carries no price
    // at all.
    const [cost] = ExclusiveEquipHelper.getDestroyCost(HeroNo, piece.Streng ?? 0);
    this.offer({
      thing: ExclusiveEquipHelper.iconOf(piece),
      question: Lang.EXCLUSIVE_RESET_CONFIRM,
      poor: Lang.LIFE_RESET_TIP1,
      ...(cost && { price: price('realyuanbao', cost.num) }),
      preview: (show) => ExclusiveEquCtrl.ins().sendDestroyUI(heroId, show),
      send: (done) => ExclusiveEquCtrl.ins().sendDestroyEquip(heroId, done),
    });
  }
}
