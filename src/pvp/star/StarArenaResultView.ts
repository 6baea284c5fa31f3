/*
 * Shows how a challenge has ended and lets the player replay its battles from the first one on.
 */
import type { star_arena } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { VSResultView } from '../match/VSResultView';
import { StarArenaModel } from './StarArenaModel';

/** How a challenge has ended that the player could not watch. */
export class StarArenaResultView extends VSResultView<star_arena.S2c_battle_finish> {
  protected override readonly fightType = 86;

  protected override touchWatch(): void {
    FightCtrl.ins().sendQueueRecord(this.result.fids ?? [], 0);
    this.closeSelf();
  }

  override closeSelf(): void {
    // postResult compares this number, so the same result arriving once more doesn't open the
    // window again.
    StarArenaModel.ins().seenFid = this.result.fid;
    super.closeSelf();
  }
}
