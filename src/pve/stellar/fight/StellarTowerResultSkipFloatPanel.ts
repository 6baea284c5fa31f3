/*
 * Shows how a quick fight ended and, after a win, offers the next one. Closing it after a win
 * dispatches CLOSERESULTBLACK, on which StellarTowerView starts its flight.
 */
import type { skycracktower } from '../../../../build/types/messages';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { StellarTowerCtrl } from '../StellarTowerCtrl';
import { StellarTowerEvent } from '../StellarTowerEvent';
import { StellarTowerModel } from '../StellarTowerModel';

/** How a quick fight in the stellar tower ended. From a won floor one can go on to the next at once. */
export class StellarTowerResultSkipFloatPanel extends ResultFloatPanel<skycracktower.S2c_skip_battle_result> {
  protected override openFunLocal(): void {
    super.openFunLocal();
    // After floor 6 this looks up floor 7; without an entry there the button hides and gives up
    // its place in the layout. A missing towerLv counts as 0, so floor 1 is looked up.
    const { strengBtn } = this.ui, next = Conf.SkyCrackTowerList[(this.param?.extData?.towerLv ?? 0) + 1];
    // A fight that was not won leaves the button as the base class set it.
    if (!this.isWin) return;
    strengBtn.label = Lang.STELLAR_NEXT;
    strengBtn.visible = strengBtn.inLayout = !!next;
  }

  protected override strengBtnWinFunc(): void {
    StellarTowerCtrl.ins().skyCrackTowerNextSkipBattleReq(StellarTowerModel.ins().curBossIdx);
  }

  override close(): void {
    super.close();
    if (this.isWin) StellarTowerModel.ins().dispatch(StellarTowerEvent.CLOSERESULTBLACK);
  }
}
