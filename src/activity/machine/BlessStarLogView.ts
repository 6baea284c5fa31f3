/*
 * Supplies the log window with the player's own or the server's wish records, reversed in a copy.
 */
import { BoxLotteryLogView } from './BoxLotteryLogView';

/** Whose wishes have come true. */
export class BlessStarLogView extends BoxLotteryLogView {
  protected override records(isOwn: boolean): string[] {
    const { self_record = [], server_record = [] } = this._model.blessStarLogInfo;
    return (isOwn ? self_record : server_record).toReversed();
  }
}
