import type { PropItemInfo } from '../../../records/PropItemInfo';
import { BasePropItem } from '../../../ui/item/BasePropItem';

const EMPTY_SCALE = 1.08;

/** The icon of god equipment, or the place where it would be. */
export class GodEquipBaseItemView extends BasePropItem {
  override refreshUI(info: PropItemInfo | null | undefined): void {
    const { backImg } = this.ui;
    backImg.scale = 1;
    super.refreshUI(info);
    if (info) return;
    backImg.source = 'com_item_rarebg_god_png';
    backImg.scale = EMPTY_SCALE;
  }
}
