import type { arena } from '../../../build/types/messages';
import { WON } from '../../battle/sim/fightTypes';
import { VSRecordItemView } from './VSRecordItemView';

/** A battle of the arena, and what it has done to the player's points. */
export class ArenaRecordItemView extends VSRecordItemView<arena.ArenaRecord> {
  protected override readonly inforomState = 'arena';

  protected override isWin(): boolean {
    return this.data.battle_state === WON;
  }

  protected override change(): number {
    return this.data.integral_after - this.data.integral_before;
  }
}
