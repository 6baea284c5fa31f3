import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { call } from '../../../framework/event/features';

/** The same on the map of the day. */
export class MapAdvResultFloatPanel1 extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    call('MapAdventureCtrl.enterTaskMap');
  }
}
