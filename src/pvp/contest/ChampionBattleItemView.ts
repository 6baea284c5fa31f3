/*
 * Shows one past battle of a contest in the row made for match records. `sides` translates the
 * contest's field names into those the base class expects.
 */
import { VSRecordItemView } from '../match/VSRecordItemView';
import type { VSRecord } from '../match/VSRecord';
import { ChampionModel } from './ChampionModel';
import type { ChampionPastBattle } from './championRecords';

export interface BattleRow extends ChampionPastBattle {
  /** The contest. */
  Type: number;
}

/** A match of the player's in a contest. */
export class ChampionBattleItemView extends VSRecordItemView<BattleRow> {
  protected override sides(): VSRecord {
    // A match of several battles passes on the whole list `fids`, one of a single battle only its
    // `fid`; the row never gets both.
    const { Uid1, Name1, Photo1, SerName1, Uid2, Name2, Photo2, SerName2, Fid: fid, Fids: fids, Time: battle_time } = this.data;
    return {
      r_play_info: { uid: Uid1, name: Name1, photo: Photo1, grade: 0, srvname: SerName1 },
      t_play_info: { uid: Uid2, name: Name2, photo: Photo2, grade: 0, srvname: SerName2 }, battle_time,
      ...(fids.length > 1 ? { fids } : { fid }),
    };
  }

  protected override isWin(): boolean {
    // The winner is given as a position, not as a player's id, so it is compared with the player's
    // own position.
    return this.data.Winner === this.data.SlefPos;
  }

  /** In place of victory or defeat it says which round it was. */
  protected override updateItem(): void {
    // Runs first, so that the round is the last text written to the label.
    super.updateItem();
    const { Type, State, Round } = this.data;
    this.ui.lblState.text = ChampionModel.ins().getOpenState(Type, State, Round);
  }
}
