import { QueueRecordView } from '../replay/QueueRecordView';

/** Battles that somebody has shared. */
export class ShareQueueFightView extends QueueRecordView {}
