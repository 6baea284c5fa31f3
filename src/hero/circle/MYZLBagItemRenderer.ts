/*
 * Shows one cell of the bone bag, with icon and name, or nothing at all for an empty cell. The
 * icon and the label are built when the first bone arrives and kept in fields from then on. An
 * empty cell only takes them off the display, and the next bone puts the same two back and fills
 * them anew.
 */
import { Label, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { BaseClickItemView } from '../../ui/head/BaseClickItemView';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper } from '../../ui/kit/look';
import { iconOf } from '../equip/iconOf';

const NAME = 24;

const MYZLBagItemRendererSkin = {
  self: { is: 'Self', width: 146, height: 200 },
  imgBg: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/slot' },
} satisfies Parts;

/** A bone in the bag, or an empty cell. */
export class MYZLBagItemRenderer extends BaseItemRender<BagItemInfo | null, typeof MYZLBagItemRendererSkin> {
  static override skin: object = MYZLBagItemRendererSkin;
  private item: BaseClickItemView | null = null;
  private labName: Label | null = null;

  protected override dataChanged(): void {
    const { data } = this;
    ItemRendererEffect.zoomInAuto(this);
    // Data without an id counts as an empty cell, just like null, and hides the background too.
    this.ui.imgBg.visible = !!data?.Id;
    if (data?.Id) this.show(data);
    else for (const part of [this.item, this.labName]) part?.removeSelf();
  }

  private show(bone: BagItemInfo) {
    // Built once per cell and kept, so a cell that never gets a bone never pays for these parts.
    const item = (this.item ??= Object.assign(new BaseClickItemView(), { midX: 0, y: 29 }));
    const labName = (this.labName ??= Object.assign(new Label(), onPaper.strong, { midX: 0, y: 160 }));
    // An earlier empty cell may have taken them off; parts that are still in place are not added
    // twice.
    for (const part of [item, labName]) if (!part.parent) this.add(part);
    // A bone without a row in the item table gets an empty name and rarity 1 instead of failing.
    const { ItemName = '', Rare = 1 } = Conf.ItemData[bone.ItemNo] ?? {};
    item.data = Object.assign(iconOf(bone), { isCanClick: true });
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, Rare);
    // Cells are 146 wide, which leaves 126 for the name, 10 on either side.
    fitWords(labName, NAME, this.width - 20);
  }
}
