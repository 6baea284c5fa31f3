import type { PropItemInfo } from '../../records/PropItemInfo';
import { BasePropItemBig } from './BasePropItemBig';

/** A large icon without a frame. */
export class BasePropBigNoBgItem extends BasePropItemBig {
  override refreshUI(info: PropItemInfo | null | undefined): void {
    this.ui.backImg.visible = false;
    super.refreshUI(info);
  }
}
