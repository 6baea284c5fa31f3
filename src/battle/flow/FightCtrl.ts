import { Vopen } from '../../framework/view/ViewMgr';
import { FightStarts } from './FightStarts';

/** The one entrance to all battles: those that are fought, and those that are watched. */
export class FightCtrl extends FightStarts {
  /** Asks for the record of a battle, for the window of its fight type. */
  requestPveRecord(_fid: string, _type: number): void {}

  /** Shows the record of a battle, or those of a queue from one of them on. */
  requestFightRecord(fid: string): void {
    Vopen('StatisticsResult', fid);
  }

  sendQueueRecord(fids: readonly string[], index: number, flag = false): void {
    Vopen('StatisticsQueueResult', fids, index, flag);
  }
}
