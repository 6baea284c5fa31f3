/*
 * Draws one box for a magic ware, and its state follows from whether the box is open, whether a
 * ware lies in it and whose side it is on. `ArrayMagicItemCon` sets `isRight` before the data,
 * because `dataChanged` reads it, and calls `showMain` for the first box alone.
 */
import type { Parts } from '../../../engine';
import { feature } from '../../../framework/event/features';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { full } from '../../../ui/kit/look';

/** A box for a magic ware beside a field. */
export interface MagicSlot {
  readonly pos: number;
  /** The box is open. */
  readonly isAct?: boolean;
  readonly magic?: { readonly cfg: { readonly ItemNo: number } } | null;
}

const shown = { visible: true };

/**
 * The state named `unlock` is the one that shows the lock; it stands for a box that is not open
 * yet.
 */
const skin = {
  self: { is: 'Self', width: 52, height: 52, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full, source: 'img_zhandhoubuzheng_shuxingkuang_png' },
  imgIcon: { is: 'Picture', midX: 0, midY: 0, width: 40, height: 40, visible: false, in: { normal: shown } },
  imgAdd: { is: 'Picture', midX: 0, midY: 0, width: 28, height: 28, source: 'kit/plus', visible: false, in: { canup: shown } },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 30, height: 30, source: 'kit/lock', visible: false, in: { unlock: shown } },
  imgMain: { is: 'Picture', left: -6, top: -6, width: 26, height: 26, source: 'img_zhandhoubuzheng_zhu_png', visible: false },
  imgRed: { is: 'RedDot', visible: false },
} satisfies Parts<'unlock' | 'canup' | 'normal'>;

export class ArrayMagicItemRenderer extends BaseItemRender<MagicSlot | undefined, typeof skin> {
  static override skin: object = skin;
  isRight = false;

  /** The first ware leads the others. */
  showMain(isRight: boolean): void {
    const { imgFrame, imgMain } = this.ui;
    imgFrame.source = 'img_zhandhoubuzheng_shuxingkuang2_png';
    // The frame is turned round for the enemy's side, as his boxes use the same picture.
    imgFrame.mirrored = isRight;
    imgMain.visible = true;
  }

  protected override dataChanged(): void {
    // A ware in a closed box is left out, so the box still shows its lock. An open, empty box of
    // the enemy gets the state '' and shows the bare frame.
    const { data, isRight } = this, { imgIcon, imgRed } = this.ui, isOpen = !!data?.isAct, ware = isOpen ? data.magic : null;
    // Nobody sets anything on the other side.
    this.state = ware ? 'normal' : !isOpen ? 'unlock' : isRight ? '' : 'canup';
    // The red point needs an open, empty box on the own side and at least one entry from
    // `getNoOnMagicData`. Without the `MagicModel` feature there is none.
    imgRed.visible = isOpen && !ware && !isRight && !!feature('MagicModel')?.getNoOnMagicData?.()?.length;
    imgIcon.source = ware ? PropItemInfo.getIoncUrl(ware.cfg.ItemNo) : null;
  }
}
