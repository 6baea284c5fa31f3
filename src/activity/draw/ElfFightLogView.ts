/*
 * Feeds the shared lottery log with the player's own or the server's notices, in reverse order;
 * toReversed copies, so the model's lists keep theirs.
 */
import { BoxLotteryLogView } from '../machine/BoxLotteryLogView';

/** Who has found which spirit. */
export class ElfFightLogView extends BoxLotteryLogView {
  protected override records(isOwn: boolean): string[] {
    const { selfNotices, serverNotices } = this._model.elfFightNotice;
    return (isOwn ? selfNotices : serverNotices).toReversed();
  }
}
