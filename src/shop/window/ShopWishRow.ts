/*
 * Adds a button to a line of goods that makes the good the player's wish, or takes the wish back
 * if it is already chosen.
 */
import type { Parts } from '../../engine';
import type { GreenButton } from '../../ui/kit/GreenButton';
import { small } from '../../ui/kit/look';
import { ShopCtrl } from '../ShopCtrl';
import { ShopModel } from '../ShopModel';
import { goodsLineSkin, ShopGoodsLine } from './ShopGoodsLine';

const GIVE_UP = -1;

const skin = { ...goodsLineSkin, btnWish: { is: 'GreenButton', ...small, right: 16, midY: 0 } } satisfies Parts;

/** A good that the player can wait for. */
export class ShopWishRow extends ShopGoodsLine {
  static override skin: object = skin;

  private get btnWish(): GreenButton {
    return this.part('btnWish')!;
  }

  private get isChosen(): boolean {
    return ShopModel.ins().shopInfo?.wish_grid_idx === this.data.idx;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.btnWish, () => {
      // Needs a loaded page. The chosen row sends -1, another its own idx; label and mark follow
      // when dataChanged() next runs.
      ShopCtrl.ins().sendXinYuanInfo(ShopModel.ins().shopInfo!.shop_no, this.isChosen ? GIVE_UP : this.data.idx);
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.btnWish.label = this.isChosen ? '取消' : '选择';
    this.selected = this.isChosen;
  }
}
