import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../../records/PropItemInfo';

const PRESS = 2000;

const skin = {
  self: { is: 'Self', width: 140, height: 140 },
  imgChosen: { is: 'Picture', midX: 0, top: -6, width: 108, height: 108, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
  icon: { is: 'BasePropItemWithName', midX: 0, top: 0 },
} satisfies Parts<'selected'>;

/** A spirit to wish for. A long touch tells about it. */
export class LotteryWishWinItemView extends BaseItemRender<PropItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    this.ui.icon.data = Object.assign(this.data, { longTouch: PRESS });
  }
}
