import { backTo } from '../../../battle/result/leave';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** The same on the map of the day. */
export class MapAdvResultFloatPanel1 extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    backTo('MapAdventureCtrl.enterTaskMap');
  }
}
