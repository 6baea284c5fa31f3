import { backTo } from './leave';
import { ResultFloatPanel } from './ResultFloatPanel';

/** A battle on the map of adventures has ended behind other screens. */
export class MapAdvResultFloatPanel extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    backTo('MapAdventureCtrl.enterMainMap');
  }
}
