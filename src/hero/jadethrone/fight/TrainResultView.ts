import { Vopen } from '../../../framework/view/ViewMgr';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { TrainDamage } from './TrainDamage';

const RESONANCE = 2;

/** What the player's heroes have done to the training dummy. It can only be won. */
export class TrainResultView extends BaseFightResult {
  protected override initIsWin(): boolean {
    return !!this.fightResult;
  }

  /** Nobody learns by it. */
  protected override $getRewardSkinName() {
    return 'lines' as const;
  }

  protected override doInitUI(): void {
    super.doInitUI();
    const damage = new TrainDamage();
    damage.show(this.fightResult);
    this.addLine(damage);
    if (this._fightView?.isCutOut) this.showBackViewBtn();
  }

  protected override onBackView(): void {
    Vopen('HeroRareView', RESONANCE, true);
    this.closeSelf();
  }
}
