/*
 * Draws a hero's destiny place: the piece that he wears with its name, or a plus sign and a hint.
 * New data sets the hero in `DestinyModel` and draws both the piece and the red dot. Later, events
 * of the model and the bag redraw the piece, and `postDestinyUpStar` of `HeroModel` the dot. The
 * piece is asked of `DestinyHelper` each time and not kept here.
 */
import { BagModel } from '../../bag/BagModel';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { iconOf } from '../../hero/equip/iconOf';
import { HeroModel } from '../../hero/HeroModel';
import { onPicture } from '../../ui/kit/look';
import { DestinyHelper } from './DestinyHelper';
import { DestinyModel } from './DestinyModel';

const WHITE = 0xffffff;

const DestinyEnterSkin = {
  self: { is: 'Self', width: 120, height: 132, touchable: true },
  imgSlot: { is: 'Picture', midX: 0, top: 0, width: 96, height: 96, source: 'kit/slot' },
  imgAdd: { is: 'Picture', midX: 0, top: 26, source: 'kit/plus' },
  item: { is: 'BasePropItem', midX: 0, top: 0 },
  labName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, top: 102 },
  imgRed: { is: 'RedDot', right: 6, top: -6 },
} satisfies Parts;

/** The place of a hero for his destiny; its data is his id. */
export class DestinyEnter extends BaseItemRender<number, typeof DestinyEnterSkin> {
  static override skin: object = DestinyEnterSkin;

  protected override addEvents(): void {
    const model = DestinyModel.ins(), bag = BagModel.ins();
    this.addTouchEvent(this, () => {
      // Only an empty place opens the list; the icon of a worn piece gets `isCanClick` instead.
      if (!DestinyHelper.getHeroEquip(this.data)) Vopen('DestinyList', this.data);
    });
    this.refreshOn(
      this.showPiece, model.postWear, model.postOff, model.postUpStar, model.postWash,
      ...bag.on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'),
    );
    this.refreshOn(this.showRed, HeroModel.ins().postDestinyUpStar);
  }

  protected override dataChanged(): void {
    // The model holds one `heroId` for all, so the place that got its data last decides it.
    DestinyModel.ins().heroId = this.data;
    this.showPiece();
    this.showRed();
  }

  private showPiece() {
    const { imgAdd, item, labName } = this.ui, piece = DestinyHelper.getHeroEquip(this.data);
    // Without a piece the lookup uses key 0, and a missing row gives an empty name and `Rare` 1.
    const { ItemName = '', Rare = 1 } = Conf.ItemData[piece?.ItemNo ?? 0] ?? {};
    imgAdd.visible = !piece;
    item.visible = !!piece;
    item.data = piece && Object.assign(iconOf(piece), { isCanClick: true });
    labName.text = piece ? ItemName : Lang.TIP_DESTINY_CHIPS;
    labName.colour = piece ? ColorUtil.getColorByQuality(Rare, false, true) : WHITE;
  }

  private showRed() {
    this.ui.imgRed.visible = DestinyHelper.isRipe(this.data);
  }
}
