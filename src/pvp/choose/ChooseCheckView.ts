import type { txranking } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';

const skin = listWindow('对战阵容', 720, 'ChooseCheckItem');
const TEAM = 1;

/** Whom both sides send into a match. */
export class ChooseCheckView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  /** `view` says whose match it is: 1 the player's, 2 one of others. */
  override open({ left, right }: Pick<txranking.S2c_txranking_match, 'left' | 'right'>, canLook = true, view = 1): void {
    super.open();
    this.ui.list.rows.replaceAll([left, right].map((player) => ({ player, team: TEAM, canLook, view })));
  }
}
