import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { GODEQUIP_KINDS } from '../../../framework/util/constants';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { HeroModel } from '../../HeroModel';
import { iconOf } from '../iconOf';

/** One item of each part, whose picture stands in an empty place. */
const SAMPLE = 90001;
/** The group of a hero's red points for god equipment. */
const RED = 7;

const skin = {
  self: { is: 'Self', width: 84, height: 84, childrenTouchable: false },
  item: { is: 'GodEquipBaseItemView', midX: 0, midY: 0, scale: 0.875 },
  imgEmpty: { is: 'Picture', midX: 0, midY: 0, width: 60, height: 60, greyed: true, alpha: 0.55 },
  imgRed: { is: 'RedDot' },
} satisfies Parts;

/** A place for a piece of god equipment. Its data is the id of the hero. */
export class GodEquipPlace extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, imgEmpty } = this.ui;
    const [piece] = BagModel.ins().getEquipArrByHeroIdAnSubKind(this.data, GODEQUIP_KINDS[this.itemIndex]!);
    item.data = piece ? iconOf(piece) : null;
    imgEmpty.source = PathUtil.getIconPath(SAMPLE + this.itemIndex);
    imgEmpty.visible = !piece;
    this.showRed();
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, HeroModel.ins().postHeroTab);
  }

  private showRed() {
    this.ui.imgRed.visible = HeroModel.ins().getRedPoint(1, this.data, RED, GODEQUIP_KINDS[this.itemIndex]!);
  }
}
