/*
 * Fills a reward table once, when the pane is added, from the configured places and the player's
 * current rank.
 */
import type { Parts } from '../../engine';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { TeamArenaHelp } from './TeamArenaHelp';
import { TeamArenaModel } from './TeamArenaModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  table: { is: 'CmnRankRewView', left: 0, right: 0, top: 0, bottom: 0 },
} satisfies Parts;

/** What the places bring at the end of the season. */
export class TeamAreRewardPan extends BaseTabPane<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    // A row without To covers a single place: From 1 alone becomes start 1 and end 1.
    const rank = TeamArenaHelp.teamArenaTemp.Places.map(({ From: start, To: end = start, RewardNo: rewId }) => ({ start, end, rewId }));
    // Without information about the player his rank is taken as 0.
    this.ui.table.setData({ rank, self: { start: TeamArenaModel.ins().maViInfo?.rank ?? 0, isSelf: true } });
  }
}
