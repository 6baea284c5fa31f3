import { PVEFightRecordView } from '../replay/PVEFightRecordView';

/** A battle between guilds, of one team. */
export class GuildMatchFightView extends PVEFightRecordView {}
