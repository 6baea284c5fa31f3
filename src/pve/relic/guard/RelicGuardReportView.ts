import type { jet_throne } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicModel } from '../RelicModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '试炼战报', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, parts: {
        list: { is: 'List', rowClass: 'RelicGuardReportItemView', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** Who has tried lately to take the place of a guardian. */
export class RelicGuardReportView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.observe(RelicModel.ins().postGuardianRecord, ({ list = [] }: Partial<jet_throne.S2c_GuardianRecord>) => {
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
