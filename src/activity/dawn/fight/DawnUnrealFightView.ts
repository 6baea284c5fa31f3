import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams in the dream of dawn. */
export class DawnUnrealFightView extends QueueRecordView {
  static override readonly needsAll = true;
}
