import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A match among the stars, as it was fought. */
export class StarArenaFightView extends QueueRecordView {
  static override readonly isMatched = true;
}
