/*
 * Draws one tab of a column: its icon by its place, a lock, a red point, and edges that depend on
 * whether it stands at an end. New data redraws the whole tab, while news from the server about
 * red points touches just the point.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';

const edge = { is: 'Picture', left: 0, width: 100, height: 24 } as const;

const SpiritCollectTabSkin = {
  self: { is: 'Self', width: 100, height: 124 },
  imgUp: { ...edge, top: 0 },
  imgDown: { ...edge, bottom: 0 },
  imgIcon: { is: 'Picture', midX: 0, midY: 0, width: 76, height: 76 },
  imgLock: { is: 'Picture', midX: 0, midY: 0, source: 'kit/lock' },
  imgRed: { is: 'Picture', right: 5, top: 2, source: 'img_public_hongdian_1_png' },
} satisfies Parts;

export interface SpiritCollectTab {
  lock: boolean;
  /** The last one. */
  end: boolean;
  /** Its red point. */
  rp: number;
}

/** Leads to one kind of the tasks about spirits. */
export class SpiritCollectTabView extends BaseItemRender<SpiritCollectTab, typeof SpiritCollectTabSkin> {
  static override skin: object = SpiritCollectTabSkin;

  protected override addEvents(): void {
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    // The first and the last tab get end pieces, those between them the middle ones.
    const { imgUp, imgDown, imgIcon, imgLock } = this.ui, { lock, end } = this.data, isMiddle = this.index > 0 && !end;
    // img_jljj_lun{1..3}_ysz_png
    imgIcon.source = `img_jljj_lun${this.index + 1}_ysz_png`;
    imgLock.visible = lock;
    // The second of three tabs gets pictures 4 and 3, the outer two 2 and 1.
    imgUp.source = `btn_public_yeqian${isMiddle ? 4 : 2}_png`;
    imgDown.source = `btn_public_yeqian${isMiddle ? 3 : 1}_png`;
    // The last tab uses the pictures of the first, mirrored.
    imgUp.mirrored = imgDown.mirrored = end;
    this.showRed();
  }

  private showRed() {
    this.ui.imgRed.visible = RedPointModel.ins().getServerRP(this.data.rp);
  }
}
