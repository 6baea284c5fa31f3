import { QueueRecordView } from '../../../battle/view/replay/QueueRecordView';

/** A match of teams: its battles arrive as they are fought, and the server says how it ends. */
export class TeamArenaFightView extends QueueRecordView {
  static override readonly result = 'TeamAreFightRewardView';
  static override readonly isMatched = true;

  protected override arrived() {
    return this._fightModel.teSerData;
  }

  protected override conclusion() {
    return this._fightModel.result ?? super.conclusion();
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    const model = this._fightModel, [first] = this.seen;
    if (first && model.teSerData.includes(first)) model.teSerData = [];
  }
}
