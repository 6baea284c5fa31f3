/*
 * Fills the line-up view with one row for each team of a player, copying the team and adding his
 * uid and the season now looked at in LuxuryGiftModel; without a formation the list is empty.
 */
import type { cpfleaguechampion } from '../../../build/types/messages';
import { PeakPlayerFormationView } from '../peak/top/PeakPlayerFormationView';
import { LuxuryGiftModel } from './LuxuryGiftModel';
import { type FameTeam, PeakPlayerFormationItem2 } from './PeakPlayerFormationItem2';

/** The teams with which somebody came into the fame hall. */
export class FameHallFormationView extends PeakPlayerFormationView {
  override setListData({ formation = [], uid }: cpfleaguechampion.MatchPlayer): void {
    const { list } = this.ui, season = LuxuryGiftModel.ins().lookSeaon;
    list.rowClass = PeakPlayerFormationItem2;
    list.rows.replaceAll(formation.map((team): FameTeam => ({ ...team, season, uid })));
  }
}
