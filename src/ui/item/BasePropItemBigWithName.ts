import { BasePropItemWithName } from './BasePropItemWithName';
import { itemSkin } from './itemSkin';

/** The same, larger. */
export class BasePropItemBigWithName extends BasePropItemWithName {
  static override skin: object = itemSkin(120);
  static override DEFAULT_SIZE = 120;
  static override labTop = 10;
  protected override _isBig = true;
}
