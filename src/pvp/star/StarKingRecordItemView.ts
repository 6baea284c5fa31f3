/*
 * Turns one star king battle into the two-sided record that the general record row works with,
 * then adds the words for its round. The row's data stay as they came; sides builds a new object
 * from them.
 */
import { ChampionModel } from '../contest/ChampionModel';
import { Contest } from '../contest/championRecords';
import type { VSRecord } from '../match/VSRecord';
import { VSRecordItemView } from '../match/VSRecordItemView';
import type { StarKingRecord } from './StarKingModel';

/** A match of three teams: which round it was, and whether the player has won. */
export class StarKingRecordItemView extends VSRecordItemView<StarKingRecord> {
  protected override readonly fightType = 89;

  protected override sides(): VSRecord {
    const { uid1 = '', name1, photo1, server_name1 = '', uid2 = '', name2, photo2, server_name2 = '', time, fid, fids } = this.data;
    // A battle without fids falls back to its single fid, so fid 7 alone gives [7]. An empty fids
    // is kept, since only null and undefined are replaced.
    return {
      r_play_info: { uid: uid1, name: name1, photo: photo1, grade: 0, srvname: server_name1 },
      t_play_info: { uid: uid2, name: name2, photo: photo2, grade: 0, srvname: server_name2 }, battle_time: time, fids: fids ?? [fid],
    };
  }

  protected override isWin(): boolean {
    // Both are numbers of sides: win_no 2 with self_no 2 is a victory, 1 with 2 a defeat.
    return this.data.win_no === this.data.self_no;
  }

  protected override updateItem(): void {
    super.updateItem();
    const { open_state, open_round } = this.data;
    this.ui.lblState.text = ChampionModel.ins().getOpenState(Contest.STAR_KING, open_state, open_round);
  }
}
