import { QueueRecordView } from '../replay/QueueRecordView';

/** A match among the stars, as it was fought. */
export class StarArenaFightView extends QueueRecordView {}
