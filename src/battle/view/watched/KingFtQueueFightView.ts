import { QueueRecordView } from '../replay/QueueRecordView';

/** The teams that fight for the throne. */
export class KingFtQueueFightView extends QueueRecordView {}
