/*
 * Shows the contents of a gift from its row in the item table, and offers buttons for its sources
 * and for its use. Using it opens one of two windows for choosing, which gets the bag record
 * itself.
 */
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { TipWin } from '../TipWin';
import { EleRandom } from './EleRandom';
import { TipBase } from './TipBase';
import { linesOf } from './tipLines';

/** One thing several times. */
const ONE_KIND = 1;

/** Says what the player can choose of a gift, and lets him. */
export class TipGiftBag extends TipBase {
  override menuLine = true;

  override setView(): void {
    super.setView();
    const row = Conf.ItemData[this.bagItemInfo.ItemNo];
    if (row) this.addScrollGroup(new EleRandom(row));
    this.showMenu([TipWin.TipMenuList.menu_get_way_2, TipWin.TipMenuList.menu_use_item]);
  }

  override setInfo(): void {
    this.setInfos(linesOf(this.propItem.ItemNo, this.propData));
  }

  override judgeMenuItem(btnName: string): boolean {
    return btnName === 'menu_get_way' ? this.judgeMenuGetWay() : !!this.bagItemInfo.Id;
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    const { bagItemInfo: item, propData: { RelaKey } } = this;
    // Any name but menu_get_way leads to choosing. A ChoseAward of 1 opens the optional gift view;
    // another value, or no RelaKey at all, opens the select view.
    if (btnName === 'menu_get_way') this.handleMenuGetWay();
    else Vopen(RelaKey?.ChoseAward === ONE_KIND ? 'BaseItemOptionalGiftView' : 'BaseItemDetailsSelectView', { item });
  }
}
