import { BasePropItem } from './BasePropItem';
import { itemSkin } from './itemSkin';

/** The same, larger. */
export class BasePropItemBig extends BasePropItem {
  static override skin: object = itemSkin(120);
  static override DEFAULT_SIZE = 120;
  protected override _isBig = true;
}
