/*
 * Puts the player's records into the shared list, the newest battle first. Sorting works on a
 * copy, so the message keeps its order, and a message without records gives an empty list.
 */
import type { star_arena } from '../../../build/types/messages';
import { ArenaRecordView } from '../match/ArenaRecordView';
import { StarArenaRecordItemView } from './StarArenaRecordItemView';

/** The latest battles of the player in the star arena. */
export class StarArenaRecordView extends ArenaRecordView<Partial<star_arena.S2c_records>> {
  protected override setItemRender(): void {
    this.list.rowClass = StarArenaRecordItemView;
  }

  protected override parseRecords({ recored_info = [] }: Partial<star_arena.S2c_records>): readonly star_arena.Record[] {
    return recored_info.toSorted((a, b) => b.battle_time - a.battle_time);
  }
}
