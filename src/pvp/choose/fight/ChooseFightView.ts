import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A match with chosen heroes, or among the stars. */
export class ChooseFightView extends QueueRecordView {}
