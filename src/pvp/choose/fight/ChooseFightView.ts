import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A match for ranks, or among the stars. */
export class ChooseFightView extends QueueRecordView {
  static override readonly result = 'ChooseFightResultView';
  static override readonly isTold = true;
  static override readonly isMatched = true;
}
