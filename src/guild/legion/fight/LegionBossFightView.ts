import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams of a legion against its boss. */
export class LegionBossFightView extends QueueRecordView {
  static override readonly needsAll = true;
}
