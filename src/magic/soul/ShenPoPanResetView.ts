import { Lang } from '../../framework/config/Lang';
import { RefundWin } from '../../ui/reward/RefundWin';
import { UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

/** A plate goes back to its first grade, for all that it has cost. */
export class ShenPoPanResetView extends RefundWin {
  override showStyle = 3;
  override winName = Lang.HINT_TITLE;

  override open(heroId: number, grade: number): void {
    super.open();
    const rewards = UniverseModel.ins().getPanResetProp(grade);
    this.offer({
      preview: (show) => show(rewards),
      send: (done) => {
        UniverseCtrl.ins().plateResetReq(heroId, rewards);
        done();
      },
    });
  }
}
