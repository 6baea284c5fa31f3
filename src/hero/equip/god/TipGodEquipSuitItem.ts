/*
 * Gives the inherited suit row the ink look and a width of 560 for tips.
 */
import { onInk } from '../../../ui/kit/look';
import { EleGodEquipSuitAttrItem, suitRow } from './EleGodEquipSuitAttrItem';

/** The same in tips. */
export class TipGodEquipSuitItem extends EleGodEquipSuitAttrItem {
  static override skin: object = suitRow(onInk, 560);
  protected override readonly isDark = true;
}
