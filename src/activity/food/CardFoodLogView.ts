import { listWindow } from '../../ui/kit/listWindow';
import { ThemeActBaseWin } from '../theme/ThemeActBaseWin';

const skin = listWindow('烹饪记录', 800, 'LotteryNoteRow', '还没有烹饪过');

/** What the player has cooked, and who has taught whom. */
export class CardFoodLogView extends ThemeActBaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    this.ui.list.rows.replaceAll(this._model.carFoodLogs.toReversed());
  }
}
