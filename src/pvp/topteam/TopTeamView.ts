/*
 * Fits the shared contest window to this contest: it fixes the contest type, the line-up that is
 * requested and the rewards window. Each opening also asks the server for the contest's times.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ATTACK, FightType } from '../../battle/sim/fightTypes';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { ChampionMatchView } from '../contest/ChampionMatchView';
import { Contest } from '../contest/championRecords';
import { TopTeamCtrl } from './TopTeamCtrl';

const BRACKET = 1;
const FIGHT = FightType.TOP_TEAM;

/** The contest of the best teams of three players. */
export class TopTeamView extends ChampionMatchView {
  static override readonly funcId: number = Func.TOP_TEAM;
  protected override readonly reds = [28403, 22402];

  override open(tab = BRACKET): void {
    super.open(Contest.TOP_TEAM, tab);
    // Until the answer comes, `TopTeamHelper.state` gives the last known stage, or REST if there
    // is none.
    TopTeamCtrl.ins().sendEnterMsg();
  }

  protected override setLineup(): void {
    FightCtrl.ins().arrayGetMoreFormation([FIGHT], ATTACK, FIGHT);
  }

  protected override showRewards(): void {
    Vopen('TopTeamRewardView');
  }
}
