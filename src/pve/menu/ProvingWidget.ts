import type { Experience } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { PlaceWin } from '../../framework/view/PlaceWin';
import { ActivateModel } from '../../gate/ActivateModel';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { full } from '../../ui/kit/look';
import { Arrival, ProvingUtils } from './ProvingUtils';

/** By then all cards are there. */
const ARRIVED_MS = 1200;

const skin = {
  imgBg: { is: 'Plate', ...full, colour: 0x1b2047 },
  scroll: {
    is: 'ListBox', left: 16, right: 16, top: 126, bottom: 148, parts: {
      list: { is: 'List', rowClass: 'ProvingRow', column: { gap: 14, pad: { top: 8, bottom: 16 } } },
    },
  },
} satisfies Parts;

/** The menu of the modes in which a player trains against monsters. */
export class ProvingWidget extends PlaceWin<typeof skin> {
  static override skin: object = skin;

  override open(): void {
    super.open();
    this.refreshOn(this.showModes, ActivateModel.ins().postNewOpenFunc);
    RoleCtrl.ins().provingRefreshTime2();
    // Whoever comes back from a mode finds them as they were.
    TimerMgr.ins().delayTimer(ARRIVED_MS, arrived, this);
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
    ProvingUtils.isFirst = Arrival.AGAIN;
  }

  private showModes() {
    this.ui.list.rows.replaceAll(rowsOf(Object.values(Conf.Experience)));
  }
}

const arrived = () => (ProvingUtils.isFirst = Arrival.NONE);

/** One card, then two, then one again. */
function rowsOf(modes: readonly Experience[]): Experience[][] {
  const rows: Experience[][] = [];
  for (let at = 0; at < modes.length; at += rows.at(-1)!.length) rows.push(modes.slice(at, at + 1 + (rows.length % 2)));
  return rows;
}
