/*
 * Shows the info text of an item above a grid of what it can hold. The constructor does all the
 * work and asks `itemsOf` for the contents, which a subclass can replace, as `EleRandom2` does.
 */
import type { ItemData } from '../../../build/types/tables';
import { grid, type Parts, Widget } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BasePropItem } from '../../ui/item/BasePropItem';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { onInk } from '../../ui/kit/look';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 18, alignX: 'middle' } },
  labInfo: { is: 'Label', ...onInk.body, width: 560, lineGap: 8 },
  list: { is: 'List' },
} satisfies Parts;

/** What a gift can hold. */
export class EleRandom extends Widget<typeof skin> {
  static override skin = skin;

  constructor(row: ItemData) {
    super();
    const { labInfo, list } = this.ui;
    const hasNames = !!row.RelaKey?.IsShowName;
    labInfo.runs = TextFlow(row.Info);
    list.reuse = false;
    list.rowClass = hasNames ? BasePropItemWithName : BasePropItem;
    // Has to be set before the rows go in, so that it meets each icon as it is made.
    list.onRowMade = (_, icon) => hasNames && ((icon as BasePropItemWithName).isDark = true);
    const items = this.itemsOf(row);
    // Few items narrow the grid: 3 with names get 3 columns, not 4.
    list.arrange = grid({ columns: Math.min(hasNames ? 4 : 5, items.length), gap: hasNames ? 42 : 16, gapY: 14 });
    list.rows.replaceAll(items);
  }

  /**
   * Runs inside the constructor, before the fields of a subclass are set, so an override must work
   * from its argument alone.
   */
  protected itemsOf({ RelaKey }: ItemData): PropItemInfo[] {
    return PropType.getRewardList(RelaKey?.RewardNo ?? 0);
  }
}
