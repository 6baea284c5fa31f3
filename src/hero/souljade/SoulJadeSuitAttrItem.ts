/*
 * Shows one rarity of a hero's suits: a coloured name, and below it a row for each number of
 * pieces in the configuration. The rows get the count of fitting jades and the tiers already
 * reached.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';
import { type JadeSuit, rareOf, SoulJadeModel } from './SoulJadeModel';
import type { JadeTierRow } from './SoulJadeSuitItem';

const skin = {
  self: { is: 'Self', width: 620, column: { gap: 6 } },
  lblSuitName: { is: 'Label', ...onInk.heading, size: 24 },
  listSuit: { is: 'List', rowClass: 'SoulJadeSuitItem', reuse: false, column: { gap: 6 } },
} satisfies Parts;

/** What the jades of a hero bring at one rarity. */
export class SoulJadeSuitAttrItem extends BaseItemRender<JadeSuit, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { lblSuitName, listSuit } = this.ui;
    const { Rare, Career, SlotAry, SuitCnf, SuitObj } = this.data;
    // A higher jade counts for lower rarities too, as in jadeTiers. With jades of 3, 4 and 5,
    // rarity 4 gives 2. Empty places count nothing.
    const count = SlotAry.filter(({ BagItem }) => BagItem && rareOf(BagItem) >= Rare).length;
    lblSuitName.text = StringUtils.format(Lang.SOUL_JADE_SUIT_NAME, SoulJadeModel.rareName(Rare));
    ColorUtil.setColorByQuality(lblSuitName, Rare, false, true);
    // Object keys are text, so the number of pieces is converted for the row.
    listSuit.rows.replaceAll(Object.keys(SuitCnf).map((pieces): JadeTierRow => ({ Rare, Career, SuitObj, count, pieces: Number(pieces) })));
  }
}
