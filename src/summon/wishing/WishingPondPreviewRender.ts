/*
 * Draws one rarity group of the preview: a coloured heading, a rule beside it and a grid of items
 * below. The row sets its own height from the number of items, so groups of different size can
 * stand under each other.
 */
import type { WishingRateData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';

/** What the pond gives of one rarity. */
export interface PreviewGroup {
  camp: number;
  rare: number;
  itemAry: readonly WishingRateData[];
}

const COLUMNS = 4;
const HEAD = 44;
/**
 * One line of the grid: the item's height of 160 and the `gapY` of 16. It has to change with them.
 */
const LINE = 176;
const NAMES: Readonly<Record<number, string>> = { 2: '普通', 4: '稀有英雄', 6: '传说英雄' };

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  labName: { is: 'Label', ...onPaper.heading, left: 16, top: 0 },
  imgLine: { is: 'Divider', left: 160, right: 16, top: 14 },
  list: { is: 'List', rowClass: 'WishingPondPreviewItem', left: 0, right: 0, top: HEAD, grid: { columns: COLUMNS, gap: 8, gapY: 16, pad: { left: 8 } } },
} satisfies Parts;

/** All that the pond gives of one rarity. */
export class WishingPondPreviewRender extends BaseItemRender<PreviewGroup, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labName, list } = this.ui, { rare, itemAry } = this.data;
    // A rarity without an entry gets an empty heading, though its items are still listed.
    labName.text = NAMES[rare] ?? '';
    labName.colour = ColorUtil.getColorByQuality(rare);
    list.rows.replaceAll(itemAry);
    // Five items need two lines, so 44 + 2 * 176 = 396.
    this.height = HEAD + Math.ceil(itemAry.length / COLUMNS) * LINE;
  }
}
