import type { god_star } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { price } from '../../../ui/cost/price';
import { type Refund, RefundWin } from '../../../ui/reward/RefundWin';
import { GodStarCtrl, Reset } from './GodStarCtrl';
import { GodStarModel } from './GodStarModel';

type Answer = Parameters<Refund['send']>[0];

/** Sets all stars of a hero back; most of what they have cost comes back. */
export class GodStarResetView extends RefundWin {
  override background = true;
  override titNameSource = 'img_public_chongzhi_ysz_png';
  /** Who waits for what the server says, by what it was asked for. */
  private readonly answers = new Map<number, Answer>();

  override initUI(): void {
    super.initUI();
    const model = GodStarModel.ins();
    this.observe(model.postReset, ({ data, reset_type }: { data: Partial<god_star.S2c_ResetMap>; reset_type: number }) => {
      if (reset_type === Reset.NOW) model.actXingTu = [];
      this.answers.get(reset_type)?.(data.rinfo);
    });
  }

  override open({ Id }: HeroItemInfo): void {
    super.open();
    const ask = (type: number) => (answer: Answer) => {
      this.answers.set(type, answer);
      GodStarCtrl.ins().sendReset(type, Id);
    };
    // The server takes the last diamonds too, but the player is shown where there are more.
    const cost = { ...price('realyuanbao', Conf.GodStarBase.ResetNeeYuan), mustLeave: true };
    this.offer({ price: cost, preview: ask(Reset.PREVIEW), send: ask(Reset.NOW) });
  }
}
