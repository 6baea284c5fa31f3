/*
 * Feeds the report window it extends from this contest: ask sends the request, and the records
 * posted by WorldTeamModel go to showReports.
 */
import { TeamAreFightReportView } from '../team/TeamAreFightReportView';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

/** The latest matches of the team. */
export class WorldTeamReportView extends TeamAreFightReportView {
  override addModelEvents(): void {
    this.observe(WorldTeamModel.ins().records, (records) => this.showReports(records));
  }

  protected override ask(): void {
    WorldTeamCtrl.ins().askRecords();
  }
}
