import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A battle between guilds, of two teams. */
export class GuildMatchFight2View extends QueueRecordView {}
