import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams that fight for the throne. */
export class KingFtQueueFightView extends QueueRecordView {}
