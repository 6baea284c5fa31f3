import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** Battles that somebody has shared. */
export class ShareQueueFightView extends QueueRecordView {}
