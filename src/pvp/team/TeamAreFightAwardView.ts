/*
 * Lists the match goals of the season with the player's progress. open asks the server, the answer
 * arrives as TA_AR_AWARDS, and showGoals joins it with the goals of the arena's template into one
 * row each.
 */
import type { teammatch } from '../../../build/types/messages';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import type { MatchGoal } from './TeamAreAwardRow';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaHelp } from './TeamArenaHelp';
import { TeamArenaModel } from './TeamArenaModel';

const skin = listWindow('场次奖励', 900, 'TeamAreAwardRow');

/** What the player gets for the matches of the season. */
export class TeamAreFightAwardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override addModelEvents(): void {
    TeamArenaModel.ins().onEv('TA_AR_AWARDS', (awards: Partial<teammatch.S2c_reward>) => this.showGoals(awards), this);
  }

  override open(): void {
    super.open();
    // Without a number this asks for the state; TeamAreAwardRow passes one to claim a reward.
    TeamArenaCtrl.ins().reqAward();
  }

  private showGoals({ count = 0, taken = [] }: Partial<teammatch.S2c_reward>) {
    const goals = TeamArenaHelp.teamArenaTemp.Goals.map(({ Count: least, RewardNo }, i): MatchGoal => {
      // Goals carry no number of their own here, so their place gives it, from 1: with taken [1]
      // the goal at i 0 is taken and the one at i 1 is not. Reordering the template would shift
      // them.
      return { no: i + 1, least, count, rewardNo: RewardNo, isTaken: taken.includes(i + 1) };
    });
    this.ui.list.rows.replaceAll(goals);
  }
}
