import { QueueRecordView } from '../replay/QueueRecordView';

/** A match of the best teams. */
export class TopTeamFight extends QueueRecordView {}
