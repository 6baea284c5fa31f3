import { QueueRecordView } from '../replay/QueueRecordView';

/** The teams against the spirits of the runes. The next pass goes on in its place. */
export class RuneSpiritFightView extends QueueRecordView {
  static override readonly needsAll = true;

  override initData(): void {
    super.initData();
    this._fightModel.onEv('EVENT_NEXT_FIGHT_QUEUE149', () => this.hear(this.arrived()[0]), this);
  }
}
