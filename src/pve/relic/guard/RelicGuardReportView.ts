/*
 * Lists the attempts on one guardian's place. `open` sends his rank, and the observer set up in
 * `initUI` replaces the rows with the answer, where an absent list counts as empty.
 */
import type { jet_throne } from '../../../../build/types/messages';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';
import { listWindow } from '../../../ui/kit/listWindow';

const skin = listWindow('试炼战报', 1060, 'RelicGuardReportItemView');

/** Who has tried lately to take the place of a guardian. */
export class RelicGuardReportView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.observe(RelicModel.ins().postGuardianRecord, ({ list = [] }: Partial<jet_throne.S2c_GuardianRecord>) => {
      // Set with the answer, so that the window does not say there are no reports while it still
      // waits for them.
      this.ui.scroll.empty = Lang.NO_FIGHT_REPORT;
      this.ui.scroll.askCommit();
      this.ui.list.rows.replaceAll(list);
    });
  }

  override open(rank: number): void {
    super.open();
    RelicCtrl.ins().sendGuardianRecord(rank);
  }
}
