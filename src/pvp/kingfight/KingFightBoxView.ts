/*
 * Lists the winners of one box seat. Opening it stores the seat and asks the controller; the
 * answer comes back through the model's event, not to this window directly, and then replaces the
 * rows.
 */
import type { kingsfight } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightHelp } from './KingFightHelp';
import { KingFightModel } from './KingFightModel';

const skin = listWindow('宝箱得主', 620, 'KingFightWinnerItem', '本赛季还没有人打开它');

/** Who has emptied a box in this season. */
export class KingFightBoxView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private seat = 0;

  override initUI(): void {
    super.initUI();
    this.observe(KingFightModel.ins().postRecordInfo, ({ seat, winners = [] }: kingsfight.S2c_box_battle_info) => {
      // An answer for another seat, say 2 while 3 is shown, leaves the list alone. That is why
      // `open` stores the seat before it sends the request.
      if (seat === this.seat) this.ui.list.rows.replaceAll(winners);
    });
  }

  override open(seat: number): void {
    super.open();
    this.seat = seat;
    KingFightCtrl.ins().sendRecordInfo(KingFightHelp.RoomIdBox, seat);
  }
}
