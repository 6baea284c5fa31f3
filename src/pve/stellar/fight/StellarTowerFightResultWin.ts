import { BaseFightResult } from '../../../battle/result/BaseFightResult';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StellarTowerModel } from '../StellarTowerModel';

/** The result of a battle in the stellar tower. On the final floor the damage is all that counts. */
export class StellarTowerFightResultWin extends BaseFightResult {
  protected override doInitUI(): void {
    super.doInitUI();
    const model = StellarTowerModel.ins(), hurt = Math.floor(this._fightView?.battle._bossAllHurt ?? 0);
    if (model.passLayer >= model.norMaxLayer) this.addLine(`${Lang.STELLAR_HITS}${CommonUtils.transFightNum(hurt)}`);
  }
}
