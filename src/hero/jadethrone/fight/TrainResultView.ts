import { Vopen } from '../../../framework/view/ViewMgr';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { TrainDamage } from './TrainDamage';

const RESONANCE = 2;
const REWARDS_Y = 856;
const DAMAGE_Y = 800;

/** What the player's heroes have done to the training dummy. It can only be won. */
export class TrainResultView extends BaseFightResult {
  private readonly damage = Object.assign(new TrainDamage(), { y: DAMAGE_Y });

  protected override initIsWin(): boolean {
    return !!this.fightResult;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const { down, rewardGroup } = this.ui;
    rewardGroup.y = REWARDS_Y;
    down.add(this.damage);
    this.damage.show(this.fightResult);
    if (this._fightView?.isCutOut) this.showBackViewBtn();
  }

  protected override onBackView(): void {
    Vopen('HeroRareView', RESONANCE, true);
    this.closeSelf();
  }
}
