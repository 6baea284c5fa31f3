/*
 * Opens the window of the first three and fills it with the contest's title, time and list.
 */
import type { ChampionEndRank } from './championRecords';
import { contestOf } from './contestOf';
import { EndRankWin } from './EndRankWin';

/** How a contest has ended. */
export class ChampionWinEndRankView extends EndRankWin {
  override open(type: number, { Time, List }: ChampionEndRank): void {
    super.open();
    this.showEnd(contestOf(type).title, Time, List);
  }
}
