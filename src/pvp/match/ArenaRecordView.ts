/*
 * Shows battle records from an answer that the opener hands over. The class of the rows is set
 * once with the interface, and each opening turns the answer into rows, so a subclass can change
 * either step alone.
 */
import type { arena } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { listWindow } from '../../ui/kit/listWindow';
import { ArenaRecordItemView } from './ArenaRecordItemView';

const skin = listWindow('对战记录', 1000, 'ArenaRecordItemView', '还没有对战记录\n打完一场，就能在这里回看');

/** The player's latest battles. Contests change the rows (`setItemRender`), and how they come from the answer (`parseRecords`). */
export class ArenaRecordView<Reply = Partial<arena.S2c_arena_record>> extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  get list() {
    return this.ui.list;
  }

  protected setItemRender(): void {
    this.list.rowClass = ArenaRecordItemView;
  }

  protected parseRecords(reply: Reply): readonly unknown[] {
    const { arena_record = [] } = reply as Partial<arena.S2c_arena_record>;
    // The copy leaves the answer's own array in its order. The latest comes first: times 100 and
    // 300 give 300, 100.
    return arena_record.toSorted((a, b) => b.battle_time - a.battle_time);
  }

  override initUI(): void {
    super.initUI();
    this.setItemRender();
  }

  override open(reply: Reply): void {
    super.open();
    EuiUtils.setListPlayRun(this.list, this.parseRecords(reply));
  }
}
