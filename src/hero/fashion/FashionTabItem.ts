/*
 * Draws a sale as a tab with the portrait of its skin. The chosen tab has a frame, and the others
 * lie under a dark shade.
 */
import type { fashion } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full } from '../../ui/kit/look';

/** A sale, and whether it is the one that is shown. */
export interface SaleTab extends fashion.SaleInfo {
  /**
   * Left out counts as not chosen.
   */
  isChoose?: boolean;
}

export const fashionTabSkin = {
  self: { is: 'Self', width: 116, height: 132, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/ink' },
  imgIcon: { is: 'Picture', left: 6, right: 6, top: 4, height: 124 },
  imgShade: { is: 'Plate', ...full, colour: 0x0d0a1c, alpha: 0.45 },
  imgSel: { is: 'Picture', left: -4, right: -4, top: -4, bottom: -4, source: 'kit/card-frame' },
} satisfies Parts;

/** A skin that is for sale, as a tab. */
export class FashionTabItem extends BaseItemRender<SaleTab, typeof fashionTabSkin> {
  static override skin: object = fashionTabSkin;

  /**
   * Frame and shade are switched together, so exactly one of them shows. This changes the look and
   * not isChoose, so the next time data arrives the tab follows the data again.
   */
  setSeleced(on: boolean): void {
    this.ui.imgSel.visible = on;
    this.ui.imgShade.visible = !on;
  }

  protected override dataChanged(): void {
    const { hero_no, fashion_no, isChoose } = this.data;
    this.ui.imgIcon.source = PathUtil.getHeroSkinPaintPath(Conf.HeroData[hero_no]!.Paint, fashion_no);
    this.setSeleced(!!isChoose);
  }
}
