import { backTo } from '../../../battle/result/leave';
import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';

/** A battle on the map of adventures has ended behind other screens. */
export class MapAdvResultFloatPanel extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    backTo('MapAdventureCtrl.enterMainMap');
  }
}
