/*
 * Draws one treasure as a bare icon in a slot, for rows with no room for a name or a mark. The
 * picture is looked up from the number of the treasure when the row gets its data.
 */
import type { skycracktower } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { SkyCrackMapBuffRenderer } from '../skycrack/map/SkyCrackMapBuffRenderer';

const SkyCrackBoxCardItemSkin = {
  self: { is: 'Self', width: 52, height: 52 },
  imgSlot: { is: 'Picture', width: 52, height: 52, source: 'kit/slot' },
  imgIcon: { is: 'Picture', x: 4, y: 4, width: 44, height: 44 },
} satisfies Parts;

/** A forest treasure, as small as it fits into a row. */
export class SkyCrackBoxCardItem extends BaseItemRender<skycracktower.Treasure, typeof SkyCrackBoxCardItemSkin> {
  static override skin: object = SkyCrackBoxCardItemSkin;

  protected override dataChanged(): void {
    // `pos` is not read here, so the order of the treasures is up to whoever fills the list.
    this.ui.imgIcon.source = SkyCrackMapBuffRenderer.getBoxIcon(this.data.box_no);
  }
}
