/*
 * Draws one place of the equipment list: the worn piece, or the picture of an empty place.
 * HeroEquipListCom gives its rows the same hero id, so itemIndex alone tells the places apart. A
 * signal from postHeroTab renews just the red dot; a changed piece shows once the list replaces
 * its rows.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { full } from '../../ui/kit/look';
import { iconOf } from '../equip/iconOf';
import { HeroModel } from '../HeroModel';
import { DRESS, pieceAt, placeRed } from './wornPlaces';

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  imgFrame: { is: 'Picture', ...full, source: 'img_yingxiong_goldframe_png' },
  imgEmpty: { is: 'Picture', midX: 0, midY: 0, width: 60, height: 60 },
  item: { is: 'BasePropItem', midX: 0, midY: 0, scale: 0.84, visible: false },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** A place for something that a hero wears. Its data is his id. */
export class HeroDetialEquipItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  /** What lies there. */
  get piece(): BagItemInfo | undefined {
    return pieceAt(this.data, this.itemIndex);
  }

  protected override dataChanged(): void {
    const { imgEmpty, item } = this.ui;
    const { piece } = this;
    // hero_equip_empty{0..5}_png
    imgEmpty.source = `hero_equip_empty${this.itemIndex}_png`;
    imgEmpty.visible = !piece;
    item.visible = !!piece;
    item.data = piece ? iconOf(piece) : null;
    this.showRed();
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, HeroModel.ins().postHeroTab);
  }

  protected showRed(): void {
    // Asks placeRed for the DRESS places and the two after them; with four in DRESS that is 0 to
    // 5.
    this.ui.imgRed.visible = this.itemIndex < DRESS.length + 2 && placeRed(this.data, this.itemIndex);
  }
}
