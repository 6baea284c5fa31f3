/*
 * Asks the server for the player's duel records once, when the window is built, and lists them
 * when the model passes the answer on. FateDuelCtrl sends the request, and the rows arrive through
 * postReportsBack.
 */
import type { fateful_duel } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { FateDuelCtrl } from './FateDuelCtrl';
import { FateDuelModel } from './FateDuelModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '对决记录', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 30, parts: {
        list: { is: 'List', rowClass: 'FateDuelReportRow', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The player's battles in a duel of fate. */
export class FateDuelFightReportView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { scroll, list } = this.ui;
    this.observe(FateDuelModel.ins().postReportsBack, ({ rlist = [] }: Partial<fateful_duel.S2c_fateful_record>) => {
      // Set only with the answer, so the list doesn't claim to have no reports while the request
      // is still under way. An answer without rlist counts as an empty list.
      scroll.empty = Lang.FATEDUEL_NO_REPORT;
      list.rows.replaceAll(rlist);
    });
    FateDuelCtrl.ins().sendReports();
  }
}
