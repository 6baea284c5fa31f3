/*
 * Draws a slot with a lock on it and answers a tap with a short notice. It has no states and no
 * way to show a spirit.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';

const skin = {
  self: { is: 'Self', width: 52, height: 52, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 30, height: 30, source: 'kit/lock' },
} satisfies Parts;

/** Stands where spirits will be. */
export class ArrayElfItem extends BaseItemRender<unknown, typeof skin> {
  static override skin: object = skin;

  /**
   * The look does not depend on the data, so whatever is set here changes nothing.
   */
  protected override dataChanged(): void {}

  protected override addEvents(): void {
    this.addTouchEvent(this, () => Toast.popTip(Lang.SPIRIT_NO_OPEN));
  }
}
