/*
 * Shows a piece as a tile with its icon, the avatar of its wearer and a red dot. The dot is read
 * from GodEquipModel by piece id, both when the tile gets its data and when postTabStrength
 * reports a change, so it follows costs that become payable while the tile stays on screen.
 */
import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { HeroModel } from '../../HeroModel';
import { iconOf } from '../iconOf';
import { GodEquipModel } from './GodEquipModel';

const skin = {
  self: { is: 'Self', width: 104, height: 104, childrenTouchable: false },
  item: { is: 'BasePropItem', x: 4, y: 4 },
  wearItem: { is: 'AvatarItemView', right: 2, bottom: 2, scale: 0.38 },
  imgChosen: { is: 'Picture', width: 104, height: 104, source: 'kit/chosen', visible: false, in: { selected: { visible: true } } },
  imgRed: { is: 'RedDot' },
} satisfies Parts<'selected'>;

/** A piece that can rise, with who wears it. */
export class GodEquipTile extends BaseItemRender<BagItemInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, wearItem } = this.ui;
    const wearer = HeroModel.ins().heroInfo[Number(this.data.WearId)];
    item.data = iconOf(this.data);
    wearItem.visible = !!wearer;
    // Cleared along with the hiding, so that no earlier hero stays behind when the tile gets a
    // piece without a known wearer.
    wearItem.data = wearer ?? null;
    wearItem.heroLvLabVisibel = false;
    this.showRed();
  }

  protected override addEvents(): void {
    this.refreshOn(this.showRed, GodEquipModel.ins().postTabStrength);
  }

  private showRed() {
    this.ui.imgRed.visible = GodEquipModel.ins().getRedPoint(3, this.data.Id);
  }
}
