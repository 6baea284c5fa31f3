/*
 * Offers to reset an exclusive item: first it asks what would come back, then, once confirmed, it
 * asks for the reset itself. Both requests are answered through the same event, so the callbacks
 * of the refund window are kept until the answer comes, and reset_type tells which one it belongs
 * to.
 */
import type { sky_crack } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { ExclusiveEquipHelper } from '../../../hero/equip/exclusive/ExclusiveEquipHelper';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { type Refund, RefundWin } from '../../../ui/reward/RefundWin';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackModel } from '../SkyCrackModel';

const RESET = 1;
const PREVIEW = 2;

/** Takes back what a hero's exclusive item was raised by in the sky crack. */
export class SkyCrackExclusiveResetView extends RefundWin {
  override titNameSource = 'img_biaoti_bnagpai_bplb_cz_ysz_png';
  /**
   * Both callbacks start as empty functions, so an answer that comes before any request of this
   * window does nothing.
   */
  private show: Parameters<Refund['preview']>[0] = () => {};
  private done: Parameters<Refund['send']>[0] = () => {};

  override initUI(): void {
    super.initUI();
    this.observe(SkyCrackModel.ins().postResetExclusive, this.answered);
  }

  override open(piece: BagItemInfo): void {
    super.open();
    const hero = Number(piece.WearId), ask = (type: number) => SkyCrackCtrl.ins().sendResetExclusive(type, hero);
    this.offer({
      thing: ExclusiveEquipHelper.iconOf(piece),
      question: Lang.CRACK_RESET_ASK,
      preview: (show) => {
        // Stored before the request goes out, so that the answer finds it.
        this.show = show;
        ask(PREVIEW);
      },
      send: (done) => {
        this.done = done;
        ask(RESET);
      },
    });
  }

  private answered({ data: { rinfo = [] }, reset_type }: { data: Partial<sky_crack.S2c_ResetExclusive>; reset_type: number }) {
    // Anything but a reset counts as a preview; an answer without rinfo gives an empty list.
    if (reset_type === RESET) this.done(rinfo);
    else this.show(rinfo);
  }
}
