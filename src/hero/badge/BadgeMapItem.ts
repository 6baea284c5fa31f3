/*
 * Hands its group of pairs on to an inner horizontal list, in which BadgeItemRender2 draws each
 * badge and answers the taps; the row itself takes no touch.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { MapPair } from './BadgeItemRender2';

const skin = {
  self: { is: 'Self', width: 650, touchable: false },
  list: { is: 'List', rowClass: 'BadgeItemRender2', reuse: false, row: { gap: 10 } },
} satisfies Parts;

/** Three places of the atlas. */
export class BadgeMapItem extends BaseItemRender<readonly MapPair[], typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.list.rows.replaceAll(this.data);
  }
}
