/*
 * Draws one boss as a row: its number finds head and name in `MonsterData`, and a beaten one turns
 * grey.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';

export interface AbyssBoss {
  /** Its number in `MonsterData`. */
  readonly no: number;
  /**
   * Left out, it counts as not beaten.
   */
  readonly isBeaten?: boolean;
}

const skin = {
  self: { is: 'Self', width: 88, height: 104 },
  imgHead: { is: 'Picture', midX: 0, width: 76, height: 76 },
  labName: { is: 'Label', ...onInk.note, size: 18, midX: 0, bottom: 0 },
} satisfies Parts;

/** A boss of the abyss; one that is beaten is grey. */
export class AbyssBossBarItemView extends BaseItemRender<AbyssBoss, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // An unknown number does not fail: it gives an empty name and head 0.
    const { imgHead, labName } = this.ui, { no, isBeaten = false } = this.data, { Icon = 0, Name = '' } = Conf.MonsterData[no] ?? {};
    imgHead.source = `icon/avatar/head/${Icon}.png`;
    // Written on every change, so a row given another boss loses its grey.
    imgHead.greyed = isBeaten;
    labName.text = Name;
  }
}
