/*
 * Draws one setting as a row with a tick or a lock, and turns a tap on it into a wish to switch.
 * It keeps no state: the tap calls `turn` of the row's data, and the tick changes when new data
 * arrives.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';

export interface SettingRow {
  label: string;
  isOn: boolean;
  /** The floor that it still waits for. */
  opensAt: number;
  /**
   * Gets the wished state, not the present one. A locked row calls it too, so whoever supplies it
   * must refuse there.
   */
  turn(on: boolean): void;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 76, childrenTouchable: false },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 24, midY: 0 },
  imgCheck: { is: 'Picture', right: 24, midY: 0 },
  labLock: { is: 'Locked', right: 18, midY: 0 },
} satisfies Parts;

/** A setting of the dungeon. */
export class DungeonFloorSettingItem extends BaseItemRender<SettingRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.data.turn(!this.data.isOn));
  }

  protected override dataChanged(): void {
    const { labName, imgCheck, labLock } = this.ui, { label, isOn, opensAt } = this.data;
    labName.text = label;
    imgCheck.source = isOn ? 'kit/check-on' : 'kit/check-off';
    // With `opensAt` 0 the tick shows and the lock hides; with 30 it is the other way round.
    imgCheck.visible = !opensAt;
    labLock.visible = !!opensAt;
    labLock.text = opensAt ? StringUtils.format(Lang.DUNGEON_FLOOR_LOCK_DESC, opensAt) : '';
  }
}
