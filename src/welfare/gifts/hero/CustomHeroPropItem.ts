import type { PropItemInfo } from '../../../records/PropItemInfo';
import { BasePropItem } from '../../../ui/item/BasePropItem';

/** A thing of a pack; without one an empty place. */
export class CustomHeroPropItem extends BasePropItem {
  override refreshUI(info: PropItemInfo | null | undefined): void {
    super.refreshUI(info);
    if (!info?.PropType) this.ui.backImg.source = 'kit/slot';
  }
}
