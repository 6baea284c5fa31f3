import { ResultFloatPanel } from '../../../battle/result/ResultFloatPanel';
import { call } from '../../../framework/event/features';

/** A battle on the map of adventures has ended behind other screens. */
export class MapAdvResultFloatPanel extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    call('MapAdventureCtrl.enterMainMap');
  }
}
