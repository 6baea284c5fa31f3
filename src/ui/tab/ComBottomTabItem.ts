import type { Visual } from '../../engine';
import { ComTabItem } from './ComTabItem';
import { ComBottomTabItemSkin } from './tabSkins';

/** A picture on the bar at the foot of a window. */
export class ComBottomTabItem extends ComTabItem {
  static override skin: object = ComBottomTabItemSkin;

  protected override dataChanged(): void {
    super.dataChanged();
    this.indexChanged();
  }

  protected override indexChanged(): void {
    this.part<Visual>('lineLift')!.visible = this.index === 0;
  }
}
