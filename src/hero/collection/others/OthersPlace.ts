import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { full } from '../../../ui/kit/look';
import { iconOf } from '../../equip/iconOf';

/** A place of somebody else's hero: what he wears there, or the picture of what he could. */
export interface WornPlace {
  piece?: BagItemInfo | undefined;
  empty: string;
  /** A place for what is his alone. */
  isOwn?: boolean;
}

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_goldframe_png' },
  imgEmpty: { is: 'Picture', midX: 0, midY: 0, width: 60, height: 60, greyed: true, alpha: 0.55 },
  item: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.84 },
} satisfies Parts;

/** Shows what a hero wears at a place whom the player can only look at. */
export class OthersPlace extends BaseItemRender<WornPlace, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgFrame, imgEmpty, item } = this.ui, { piece, empty, isOwn } = this.data;
    imgFrame.source = isOwn ? 'img_yingxiong_daojukuang2_png' : 'img_yingxiong_goldframe_png';
    imgEmpty.source = piece ? null : empty;
    item.visible = !!piece;
    item.data = piece ? iconOf(piece) : null;
  }
}
