import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { BaseFightResult } from '../../../battle/result/BaseFightResult';

/** The result of a battle in a crack of the sky. A boss gives his rewards once. */
export class SkyCrackFightResultWin extends BaseFightResult {
  protected override doInitUI(): void {
    super.doInitUI();
    if (this.isWin && !this.fightResult?.['rinfo']?.length) this.addLine(Lang.CRACK_BT_EMPTY_REWARD);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    if (feature('SkyCrackModel')?.showMapBox) call('SkyCrackCtrl.tryShowChooseTreasureView');
  }
}
