import { EndLessTrialRankRewardView } from '../../pve/endless/EndLessTrialRankRewardView';
import { TeamAreRankPan } from './TeamAreRankPan';
import { TeamAreRewardPan } from './TeamAreRewardPan';

/** Who leads the arena of teams, and what the places bring. */
export class TeamAreRankView extends EndLessTrialRankRewardView {
  protected override readonly panes = [TeamAreRankPan, TeamAreRewardPan];
}
