import type { kingsfight } from '../../../build/types/messages';
import { ArenaRecordView } from '../match/ArenaRecordView';
import { KingFightRecordItemView } from '../match/KingFightRecordItemView';

type Reply = Partial<kingsfight.S2c_battle_records>;

/** The player's latest fights for seats, and those for his own. */
export class KingFightRecordView extends ArenaRecordView<Reply> {
  protected override setItemRender(): void {
    this.list.rowClass = KingFightRecordItemView;
  }

  protected override parseRecords({ records = [] }: Reply): readonly unknown[] {
    return records;
  }
}
