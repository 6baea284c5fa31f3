import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { MagicWareInfo } from '../MagicWareInfo';
import { PropItemInfo } from '../../records/PropItemInfo';

export const MagicItemSkin = {
  self: { is: 'Self', width: 104, height: 104 },
  slot: { is: 'ItemSlot' },
  stars: { is: 'Stars', midX: 0, bottom: 6, size: 20, max: 0 },
} satisfies Parts;

/** The icon of a magic ware: its rank, and the stars that it has. */
export class MagicItem extends BaseItemRender<MagicWareInfo | null | undefined, typeof MagicItemSkin> {
  static override skin: object = MagicItemSkin;

  /** Its frame is that of its line, where it has reached one. */
  showLinesBefore(): void {
    const { data } = this;
    const rare = this.getLinesRare() || (Conf.ItemData[data?.ItemNo ?? 0]?.Rare ?? 0);
    this.ui.slot.rank = data ? (rare >> 1) + 1 : 0;
  }

  /** The rarity of the line that it has reached; 0 without one. */
  getLinesRare(): number {
    return this.data?.lines?.MagicRare ?? 0;
  }

  protected override dataChanged(): void {
    const { slot, stars } = this.ui, { data } = this;
    slot.icon = data ? PropItemInfo.getIoncUrl(data.ItemNo) : null;
    stars.value = data?.MagicInfo?.Star ?? 0;
    this.showLinesBefore();
  }
}
