import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A battle for a pillar, of two teams: with one of them all is lost. */
export class OreFightView extends QueueRecordView {
  static override readonly floatPanel = 'OreResultFloatPanel';
  static override readonly needsAll = true;
  static override readonly isTold = true;
  static override readonly result = 'OreFightResultView';
}
