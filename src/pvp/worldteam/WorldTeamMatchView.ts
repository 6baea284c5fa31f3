/*
 * Adapts the match window of TeamAreMatch to the contest of all servers. Requests go to
 * WorldTeamCtrl, the season's state comes from WorldTeamModel, and the button for the order opens
 * the lineups instead.
 */
import type { teambattlearena } from '../../../build/types/messages';
import { Vopen } from '../../framework/view/ViewMgr';
import { Stage } from '../team/TeamArenaModel';
import { TeamAreMatch, type TeamMatch } from '../team/TeamAreMatch';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

/** The same for teams of all servers: they fight as they sit, and the player can look at all who do. */
export class WorldTeamMatchView extends TeamAreMatch {
  override open(match: TeamMatch & Partial<Pick<teambattlearena.S2c_match, 'lname' | 'rname'>>): void {
    const { labLeft, labRight, btnOrder } = this.ui;
    super.open(match);
    // Set after super.open, so that these names have the last word. A match without them leaves
    // the labels empty.
    labLeft.text = match.lname ?? '';
    labRight.text = match.rname ?? '';
    btnOrder.label = '查看阵容';
  }

  protected override get isCanBattle(): boolean {
    return WorldTeamModel.ins().stat === Stage.MATCHES;
  }

  /**
   * The order is not set in this window, so sending and hearing it do nothing here.
   */
  protected override sendOrder(): void {}

  protected override hearOrder(): void {}

  protected override askAgain(): void {
    WorldTeamCtrl.ins().teamBattleArenaMatch(1);
  }

  protected override openOrder(): void {
    Vopen('WorldTeamMatchDetailView', this.match as teambattlearena.S2c_match);
  }
}
