/*
 * Fills one cell of the preview with an item's icon, its name and its chance in percent.
 */
import type { WishingRateData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 132, height: 160 },
  icon: { is: 'BasePropItemWithName', midX: 0, top: 0 },
  labRate: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 0 },
} satisfies Parts;

/** One thing that the pond can give, with its chance. */
export class WishingPondPreviewItem extends BaseItemRender<WishingRateData, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { ItemNo, ItemNum, Rate } = this.data;
    const { RelaKey, ItemName = '' } = Conf.ItemData[ItemNo] ?? {};
    this.ui.icon.data = PropItemInfo.createCfgItem(ItemNo, ItemNum);
    // An item that is tied to a hero through `RelaKey` bears the hero's name; without such a hero
    // the item's own name stands, or an empty one if the item is unknown.
    this.ui.icon.setNameLab(Conf.HeroData[RelaKey?.MergeHeroNo ?? 0]?.Name ?? ItemName);
    // Rounds to two decimals and drops trailing zeros: 0.025 becomes 250, then 2.5%.
    this.ui.labRate.text = `${Math.round(Rate * 10000) / 100}%`;
  }
}
