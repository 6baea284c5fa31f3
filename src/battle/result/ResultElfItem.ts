/*
 * Puts a prop icon into the shared statistics row, taking `HeroNo` directly as the item number.
 */
import { PropItemInfo } from '../../records/PropItemInfo';
import type { BasePropItem } from '../../ui/item/BasePropItem';
import { ResultItem } from './ResultItem';
import { resultItemSkin } from './resultItemSkin';
import type { ShownRow } from './statRows';

/** A spirit. */
export class ResultElfItem extends ResultItem {
  /**
   * Has to name the class that `showIcon` casts `avatar` to.
   */
  static override skin: object = resultItemSkin('BasePropItem');

  protected override showIcon({ HeroNo }: ShownRow): void {
    this.part<BasePropItem>('avatar')!.data = PropItemInfo.createCfgItem(HeroNo, 1);
  }
}
