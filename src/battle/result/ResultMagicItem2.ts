/*
 * Puts a magic ware into the shared statistics row, as a prop icon dressed with what the battle's
 * row knows of it.
 */
import { Conf } from '../../framework/config/Conf';
import { PropItemInfo } from '../../records/PropItemInfo';
import type { BasePropItem } from '../../ui/item/BasePropItem';
import { ResultItem } from './ResultItem';
import { resultItemSkin } from './resultItemSkin';
import type { ShownRow } from './statRows';

/** The magic ware that fought in the first place. */
export class ResultMagicItem2 extends ResultItem {
  static override skin: object = resultItemSkin('BasePropItem');

  protected override showIcon({ HeroNo, Grade, highRare, subHighRare }: ShownRow): void {
    const info = PropItemInfo.createCfgItem(Conf.MagicData[HeroNo]?.ItemNo ?? 0, 1);
    // `Grade` becomes the stars. Both rarities are copied only when `highRare` is set, so the item
    // otherwise keeps its own.
    if (info) Object.assign(info, { Star: Grade, ...(highRare && { highRare, subHighRare }) });
    this.part<BasePropItem>('avatar')!.data = info;
  }
}
