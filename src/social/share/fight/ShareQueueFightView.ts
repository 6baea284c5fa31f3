import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** Battles that somebody has shared: whoever sees them only watches. */
export class ShareQueueFightView extends QueueRecordView {
  protected override get side() {
    return undefined;
  }
}
