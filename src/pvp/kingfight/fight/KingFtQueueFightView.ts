import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams that fight for the throne: with one of them all is lost. */
export class KingFtQueueFightView extends QueueRecordView {
  static override readonly needsAll = true;
  static override readonly isTold = true;
  static override readonly result = 'KingFightResultView';
}
