/*
 * Fits the common battle record window to the ladder, with its own row class and its own order.
 */
import type { cloudtop_arena } from '../../../build/types/messages';
import { VSRecordView } from '../match/VSRecordView';
import { CloudTopFightRecordItem } from './CloudTopFightRecordItem';

/** The player's latest battles on the ladder. */
export class CloudTopRecordView extends VSRecordView<Partial<cloudtop_arena.S2c_records>> {
  protected override setItemRender(): void {
    this.list.rowClass = CloudTopFightRecordItem;
  }

  protected override parseRecords({ records = [] }: Partial<cloudtop_arena.S2c_records>): readonly cloudtop_arena.Record[] {
    // Newest first, sorted in a copy: times 100 and 300 become 300, 100.
    return records.toSorted((a, b) => b.time - a.time);
  }
}
