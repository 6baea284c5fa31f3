import { Vopen } from '../../../framework/view/ViewMgr';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { TrainDamage } from './TrainDamage';

const RESONANCE = 2;
const DAMAGE_Y = 150;

/** The training has ended behind other screens; the button leads back to it. */
export class TrainResultFloatPanel extends ResultFloatPanel {
  private readonly damage = Object.assign(new TrainDamage(), { y: DAMAGE_Y });

  protected override openFunLocal(): void {
    super.openFunLocal();
    this.ui.dataUiGroup.add(this.damage);
    this.damage.show(this.param?.resultData);
  }

  protected override strengBtnWinFunc(): void {
    Vopen('HeroRareView', RESONANCE, true);
  }
}
