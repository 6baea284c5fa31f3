import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A battle for a place in the mine. */
export class OreFightView extends QueueRecordView {
  static override readonly floatPanel = 'OreResultFloatPanel';
}
