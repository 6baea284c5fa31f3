import { QueueRecordView } from '../replay/QueueRecordView';

/** The teams that fight for the crown of stars. */
export class StarKingFightView extends QueueRecordView {}
