import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A battle between guilds, of one team. */
export class GuildMatchFightView extends PVEFightRecordView {}
