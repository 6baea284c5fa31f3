import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** The battles for a tower of the guild, one after the other. */
export class GuildAdvTowerFightView extends QueueRecordView {
  static override readonly result = 'GuildAdvFightResultView';
  static override readonly needsAll = true;
}
