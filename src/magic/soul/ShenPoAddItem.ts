/*
 * Draws one place of a ring with its piece, with a plus or bare, and opens the fitting window on a
 * tap. The drawing and the tap both read the same record, in which a missing isclick counts as
 * true. A tap leaves the position in UniverseModel, where ShenPoReplaceItem picks it up when a
 * piece is put on.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { iconOf } from '../../hero/equip/iconOf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { full, onPicture } from '../../ui/kit/look';
import { UniverseModel } from './UniverseModel';

/** A place on a ring. Of other players only the number of the piece is known. */
export interface Place {
  pos: number;
  item?: BagItemInfo;
  /**
   * Looked at only if there is no item; it gives a picture but no level.
   */
  itemNo?: number;
  red?: boolean;
  isclick?: boolean;
}

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_daojukuang2_png' },
  imgAdd: { is: 'Picture', midX: 0, midY: 0, width: 36, height: 36, source: 'kit/plus', alpha: 0.75 },
  item: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.875 },
  labLv: { is: 'Label', ...onPicture.strong, size: 20, right: 8, bottom: 4 },
  imgRed: { is: 'RedDot', right: -4, top: -4 },
} satisfies Parts;

/** A place for a soul piece. */
export class ShenPoAddItem extends BaseItemRender<Place, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item: icon, imgAdd, labLv, imgRed } = this.ui;
    const { item, itemNo, red = false, isclick = true } = this.data;
    // Its level stands below: above it there can be a red point.
    icon.data = item ? Object.assign(iconOf(item), { Streng: 0 }) : itemNo ? PropItemInfo.createCfgItem(itemNo, 0) : null;
    // A level of 0 or none is written as 1.
    labLv.text = item ? StringUtils.format(Lang.SHENPO_LV, item.Streng || 1) : '';
    icon.visible = !!icon.data;
    // The plus invites a tap, so an empty place with isclick false stays bare.
    imgAdd.visible = isclick && !icon.visible;
    imgRed.visible = red;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
  }

  private tapped() {
    const { pos, item, isclick = true } = this.data;
    if (!isclick) return;
    // Has to be stored before the picker is used: for an empty place the picker is opened with a
    // kind only, and ShenPoReplaceItem then falls back on recordPos.
    UniverseModel.ins().recordPos = pos;
    if (item) Vopen('ShenPoTip', item);
    else Vopen('ShenPoReplaceView', ItemKind.SOUL);
  }
}
