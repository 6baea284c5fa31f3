/*
 * Shows one spirit place as a question mark, an item's icon, a lock, a plus or a bare slot.
 * `isRight` is read while the data is drawn, so `ArraySpirtItemCon` sets it first.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { full, onPicture } from '../../../ui/kit/look';

/** A place for a spirit beside a field. */
export interface ElfSlot {
  /** The item; 0 for none. */
  readonly itemNo?: number;
  /** The spirit tree must grow first. */
  readonly isTreeLock?: boolean;
  readonly isSecret?: boolean;
}

const skin = {
  self: { is: 'Self', width: 52, height: 52, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  icon: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.5 },
  imgAdd: { is: 'Picture', midX: 0, midY: 0, width: 28, height: 28, source: 'kit/plus' },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 30, height: 30, source: 'kit/lock' },
  labSecret: { is: 'Label', ...onPicture.strong, midX: 0, midY: 0, text: '?' },
} satisfies Parts;

export class ArrayElfItemRenderer1 extends BaseItemRender<ElfSlot | undefined, typeof skin> {
  static override skin: object = skin;
  isRight = false;

  protected override dataChanged(): void {
    // Missing data counts as an empty place that is not locked, so on the own side it shows the
    // plus.
    const { itemNo = 0, isTreeLock = false, isSecret = false } = this.data ?? {};
    const { icon, imgAdd, imgLock, labSecret } = this.ui;
    // Both are false for a secret place, which hides its item even if `itemNo` is set. A place
    // with an item shows it whatever `isTreeLock` says.
    const hasSpirit = !isSecret && !!itemNo, isEmpty = !isSecret && !itemNo;
    labSecret.visible = isSecret;
    icon.visible = hasSpirit;
    if (hasSpirit) icon.data = PropItemInfo.createCfgItem(itemNo, 1, false) ?? null;
    imgLock.visible = isEmpty && isTreeLock;
    // Nobody sets anything on the other side.
    imgAdd.visible = isEmpty && !isTreeLock && !this.isRight;
  }
}
