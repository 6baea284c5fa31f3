import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A match of the best teams. */
export class TopTeamFight extends QueueRecordView {}
