import { PVEFightRecordView } from '../../../battle/view/replay/PVEFightRecordView';

/** A monster on the map of the guild. */
export class GuildAdvMonFightView extends PVEFightRecordView {
  static override readonly result = 'GuildAdvFightResultView';
}
