/*
 * Lists the player's star king battles, the newest first, with StarKingRecordItemView as the row.
 */
import { ArenaRecordView } from '../match/ArenaRecordView';
import { StarKingRecordItemView } from './StarKingRecordItemView';
import type { StarKingRecord, StarKingRecords } from './StarKingModel';

/** The player's battles in the star king. */
export class StarKingRecordView extends ArenaRecordView<StarKingRecords> {
  protected override setItemRender(): void {
    this.list.rowClass = StarKingRecordItemView;
  }

  protected override parseRecords({ records = [] }: StarKingRecords): readonly StarKingRecord[] {
    // toSorted returns a copy, so the posted records keep their own order. Times 100 and 300 come
    // out as 300, 100.
    return records.toSorted((a, b) => b.time - a.time);
  }
}
