import { backTo } from './leave';
import { ResultFloatPanel } from './ResultFloatPanel';

/** The same on the map of the day. */
export class MapAdvResultFloatPanel1 extends ResultFloatPanel {
  protected override strengBtnWinFunc(): void {
    backTo('MapAdventureCtrl.enterTaskMap');
  }
}
