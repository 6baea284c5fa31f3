/*
 * Draws one row of the sale as a tab. New data sets the painting and then the marks; the marks
 * alone are redrawn when the chosen tab changes or a free reward is taken. The choice is shared
 * through FashionShopModel, where the sale's view writes it and each tab compares it with its own
 * index.
 */
import type { themeactivity } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { fashionTabSkin } from '../../hero/fashion/FashionTabItem';
import { FashionShopModel } from '../../hero/fashion/FashionShopModel';
import { ThemeActBaseItemRender } from '../theme/ThemeActBaseItemRender';

const skin = { ...fashionTabSkin, imgRed: { is: 'RedDot', right: -4, top: -4 } } satisfies Parts;

/** A skin of the event's sale, as a tab. It is red while its free reward waits. */
export class SkinSaleTabItem extends ThemeActBaseItemRender<themeactivity.SkinSale, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.refreshOn(this.showState, FashionShopModel.ins().postSellTabIndex, this._model.postSkinSaleFreeReward);
  }

  protected override dataChanged(): void {
    const { heroNo, fashionNo } = this.data;
    // The hero must have an entry in Conf.HeroData, since a missing one would throw here.
    this.ui.imgIcon.source = PathUtil.getHeroSkinPaintPath(Conf.HeroData[heroNo]!.Paint, fashionNo);
    this.showState();
  }

  private showState() {
    const { imgSel, imgShade, imgRed } = this.ui, isChosen = FashionShopModel.ins().sellTabIndex === this.index;
    imgSel.visible = isChosen;
    imgShade.visible = !isChosen;
    imgRed.visible = !this.data.taked;
  }
}
