import { WON } from '../../../battle/sim/fightTypes';
import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams that fight for the throne: with one of them all is lost. */
export class KingFtQueueFightView extends QueueRecordView {
  static override readonly needsAll = true;
  static override readonly isTold = true;
  static override readonly result = 'KingFightResultView';

  /** A seat that he has won is his already. */
  override get mayFightAgain(): boolean {
    return this.told?.result !== WON;
  }
}
