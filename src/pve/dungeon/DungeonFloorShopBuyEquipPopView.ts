import { Conf } from '../../framework/config/Conf';
import { DungeonFloorShopBuyItemPopView } from './DungeonFloorShopBuyItemPopView';

/** Sells a piece of equipment: what it adds stands before what it is. */
export class DungeonFloorShopBuyEquipPopView extends DungeonFloorShopBuyItemPopView {
  protected override infoOf(itemNo = 0, info = ''): string {
    const { EquipDsc = '', NoFormulaAttrNo = 0 } = Conf.ItemData[itemNo] ?? {};
    this.ui.attrs.show(Conf.EquipNoFormulaAttrData[NoFormulaAttrNo]?.[0] ?? {});
    return this.ui.attrs.rows.length ? '' : [EquipDsc, info].filter(Boolean).join('\n');
  }
}
