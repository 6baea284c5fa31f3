import { frames } from '../../../engine';
import { Vclose } from '../../../framework/view/ViewMgr';
import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A floor of the dungeon, as it was fought. The board tells what came of it, also to who looks at other screens meanwhile. */
export class DungeonFloorFightView extends PVEFightRecordView {
  protected override openResultView(): void {
    // The frame that runs may still draw the battle.
    frames.nextFrame(() => Vclose(this));
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    this._extParams.cb?.();
  }
}
