/*
 * Shows what each range of places earns and marks the player's team in it. The table is drawn at
 * once without a place, then again when the ranks that onAdded asks for arrive.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  table: { is: 'CmnRankRewView', left: 0, right: 0, top: 0, bottom: 0 },
} satisfies Parts;

/** What the places of the teams bring at the end of the season. */
export class WorldTeamPlacePan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    this.observe(WorldTeamModel.ins().ranks, ({ own }) => this.showPlaces(own?.rank ?? 0));
    // A place of 0 means unranked, here and when the answer has no own entry.
    this.showPlaces(0);
    WorldTeamCtrl.ins().askRanks();
  }

  private showPlaces(start: number) {
    // A range without To covers a single place: From 4 alone becomes 4 to 4.
    const rank = Conf.TeamBattleArenaCnf.Places.map(({ From, To: end = From, RewardNo: rewId }) => ({ start: From, end, rewId }));
    this.ui.table.setData({ rank, self: { start, isSelf: true } });
  }
}
