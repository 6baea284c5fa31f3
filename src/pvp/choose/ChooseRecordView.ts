/*
 * Puts the row for these matches into the shared record list; the message is already an array of
 * records, so parseRecords hands it on as it is.
 */
import type { txranking } from '../../../build/types/messages';
import { VSRecordView } from '../match/VSRecordView';
import { ChooseRecordItem } from './ChooseRecordItem';

/** The latest matches of the player. */
export class ChooseRecordView extends VSRecordView<readonly txranking.Record[]> {
  protected override setItemRender(): void {
    this.list.rowClass = ChooseRecordItem;
  }

  protected override parseRecords(records: readonly txranking.Record[]): readonly txranking.Record[] {
    return records;
  }
}
