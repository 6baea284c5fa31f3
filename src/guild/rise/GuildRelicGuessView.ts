/*
 * Lists the guesses that the player has on record. Opening sends the request, and the rows are
 * filled when the model reports the answer through the listener set in initUI.
 */
import type { cclubleague } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';

const skin = listWindow('我的竞猜', 980, 'RisePastGuess', '本届还没有竞猜\n在竞猜页支持一方，猜中有奖');

/** The player's guesses of the last knockout. */
export class GuildRelicGuessView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    // An answer without record_info counts as an empty one, so rows from an earlier answer do not
    // stay.
    const show = ({ record_info = [] }: Partial<cclubleague.S2c_guness_record>) => this.ui.list.rows.replaceAll(record_info);
    GuildRelicModel.ins().onEv('GET_GUESS_RECORD_BACK', show, this);
  }

  override open(): void {
    super.open();
    GuildRelicCtrl.ins().requestGuessRecord();
  }
}
