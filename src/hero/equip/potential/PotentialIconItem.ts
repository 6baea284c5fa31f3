/*
 * Sets a named icon for dark grounds and turns the name golden at the highest rarity.
 */
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { BasePropItemWithName } from '../../../ui/item/BasePropItemWithName';
import { PO_RARE_ARR } from './PotentialHelp';

const GOLDEN = 0xd8a23b;

/** A piece with its name, on a dark ground. */
export class PotentialIconItem extends BasePropItemWithName {
  static override labBaseSize = 24;
  override isDark = true;

  override refreshUI(info: PropItemInfo | null | undefined): void {
    super.refreshUI(info);
    // That is 12; other pieces keep the colour the base gave them.
    if (info?.Rare === PO_RARE_ARR.at(-1)) this.textColor = GOLDEN;
  }
}
