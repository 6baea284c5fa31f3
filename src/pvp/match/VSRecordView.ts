import { ArenaRecordView } from './ArenaRecordView';
import { VSRecordItemView } from './VSRecordItemView';

/** The same for contests whose rows say nothing of points. */
export abstract class VSRecordView<Reply> extends ArenaRecordView<Reply> {
  protected override setItemRender(): void {
    this.list.rowClass = VSRecordItemView;
  }

  protected abstract override parseRecords(reply: Reply): readonly unknown[];
}
