import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The teams that fight for the crown of stars. */
export class StarKingFightView extends QueueRecordView {}
