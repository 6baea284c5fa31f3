/*
 * Asks for match reports at each opening and fills the list once TA_AR_REPORTS brings them.
 * Request and display are separate methods, so a subclass can change either.
 */
import type { teammatch } from '../../../build/types/messages';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

const skin = listWindow('比赛战报', 960, 'TeamAreReportRow', '还没有比赛战报\n打完一场组队赛，就能在这里回看');

/** The latest matches of the player. */
export class TeamAreFightReportView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    this.ask();
  }

  override addModelEvents(): void {
    // The call goes through this.showReports inside an arrow, so an overriding method is the one
    // that runs.
    TeamArenaModel.ins().onEv('TA_AR_REPORTS', (reports) => this.showReports(reports), this);
  }

  protected ask(): void {
    TeamArenaCtrl.ins().reqReports();
  }

  /**
   * An answer without reports counts as an empty list, so setListPlayRun gets an array either way.
   */
  protected showReports({ reports = [] }: { reports?: readonly teammatch.Report[] }): void {
    EuiUtils.setListPlayRun(this.ui.list, reports);
  }
}
