/*
 * Lists the gods as a ring that begins with the one who is there now, and builds the list anew
 * when the model reports new main info.
 */
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { GodComeModel } from './GodComeModel';

const skin = listWindow('降临预告', 800, 'GodComeForeshowItem');

/** The gods in the order in which they come. */
export class GodComeForeshowView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    this.refreshOn(this.show, ...GodComeModel.ins().on('UP_MAIN_VIEW'));
  }

  private show() {
    // With gods 1, 2, 3 and god 2 present, the rows are 2, 3, 1 with days 0, 1, 2. An unknown god
    // starts the ring at the first.
    const gods = Object.keys(Conf.GodsBoss).map(Number), first = Math.max(0, gods.indexOf(GodComeModel.ins().mainViewInfo?.bossId ?? 1));
    this.ui.list.rows.replaceAll([...gods.slice(first), ...gods.slice(0, first)].map((boss, days) => ({ boss, days })));
  }
}
