/*
 * Lists the player's battles in the duel now looked at. The window first observes the model's
 * answer and only then sends the request, so the answer finds its listener.
 */
import type { fateful_duel } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { FateDuelCtrl } from './FateDuelCtrl';
import { FateDuelModel } from './FateDuelModel';

const skin = listWindow('对决记录', 1060, 'FateDuelReportRow');

/** The player's battles in a duel of fate. */
export class FateDuelFightReportView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { scroll, list } = this.ui;
    this.observe(FateDuelModel.ins().postReportsBack, ({ rlist = [] }: Partial<fateful_duel.S2c_fateful_record>) => {
      // Set with the answer, so this text does not appear while the request is still under way.
      scroll.empty = Lang.FATEDUEL_NO_REPORT;
      list.rows.replaceAll(rlist);
    });
    FateDuelCtrl.ins().sendReports();
  }
}
