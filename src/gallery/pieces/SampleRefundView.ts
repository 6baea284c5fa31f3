/*
 * Offers a made-up sword for refund and plays the server's part with delays of 300, both for the
 * preview and for the refund itself.
 */
import { frames } from '../../engine';
import { tellSetback } from '../../framework/net/setback';
import { PropItemInfo } from '../../records/PropItemInfo';
import { price } from '../../ui/cost/price';
import { RefundWin } from '../../ui/reward/RefundWin';

/**
 * The counts rise by 40: 1, 41, 81, 121, 161.
 */
const things = [30011, 10001, 10003, 10005, 10007].map((no, i) => ({ tagtype: 'item', no, count: 1 + i * 40 }));

/** Gives a sword back; the server may refuse to say what for. */
export class SampleRefundView extends RefundWin {
  override open(isRefused = false): void {
    super.open();
    this.offer({
      thing: PropItemInfo.createCfgItem(30011, 1),
      price: price('realyuanbao', 100),
      question: '是否花费{0}对该装备进行重置？',
      // When refused, show is never called and only the setback is told.
      preview: (show) => frames.after(300, () => (isRefused ? tellSetback() : show(things))),
      send: (done) => frames.after(300, () => done(things)),
    });
  }
}
