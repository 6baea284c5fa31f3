/*
 * Fits the hiring window of the maze to the map adventure, with its own way back and its own
 * request.
 */
import { Vmgr } from '../../framework/view/ViewMgr';
import { MazeHireHeroView } from '../maze/MazeHireHeroView';
import { MapAdventureCtrl } from './MapAdventureCtrl';
import { MapAdventureModel } from './MapAdventureModel';

/** Heroes who wait on the map. */
export class MapAdvHireHeroView extends MazeHireHeroView {
  protected override onGoBackBtnhandler(): void {
    // Both are read before the window closes, for use afterwards.
    const { openViewKey } = this, { type, stage } = MapAdventureModel.ins();
    this.closeSelf();
    if (openViewKey) void Vmgr.openNamed(openViewKey, [type, stage]);
  }

  protected override hire(): void {
    // Closes without waiting for the answer.
    MapAdventureCtrl.ins().hire(this.helper.hero);
    this.closeSelf();
  }
}
