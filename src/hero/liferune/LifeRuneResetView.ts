/*
 * Offers to give up a life rune for a price and shows what comes back. RefundWin gets the item,
 * the price and two callbacks: one only asks for the refund, the other resets the rune.
 */
import { PropItemInfo } from '../../records/PropItemInfo';
import { price } from '../../ui/cost/price';
import { RefundWin } from '../../ui/reward/RefundWin';
import { LifeRuneCtrl } from './LifeRuneCtrl';
import { type LifeRune, LifeRuneHelper } from './LifeRuneHelper';

/** A hero gives his life rune up; what its levels have cost comes back. */
export class LifeRuneResetView extends RefundWin {
  override winName = '重置本命神通';

  /**
   * The price belongs to the level handed in and is 0 where the grade table has no such row.
   */
  override open({ hero_id, ItemNo, Streng, lifeRuneNo }: LifeRune): void {
    super.open();
    const thing = PropItemInfo.createCfgItem(ItemNo, 0);
    this.offer({
      ...(thing && { thing }),
      price: price('realyuanbao', LifeRuneHelper.getLifeRunUpGradeInfo(lifeRuneNo, Streng)?.Reset ?? 0),
      question: '是否花费{0}重置该英雄的本命神通？',
      preview: (show) => LifeRuneCtrl.ins().sendResetPreview(hero_id, show),
      send: (done) => LifeRuneCtrl.ins().sendResetLifeRune(hero_id, done),
    });
  }
}
