import { QueueRecordView } from '../replay/QueueRecordView';

/** A battle for a place in the mine. */
export class OreFightView extends QueueRecordView {
  static override readonly floatPanel = 'OreResultFloatPanel';
}
