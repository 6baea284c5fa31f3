/*
 * Fits the general contest window to the star king: its type, its red points, and what the buttons
 * for line-up, battles and rewards lead to. The battles take a detour: showBattles only sends a
 * request, StarKingCtrl posts the answer to the model, and the observer set in initUI opens the
 * record window with it.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { ChampionMatchView } from '../contest/ChampionMatchView';
import { Contest } from '../contest/championRecords';
import { SKH } from './SKH';
import { StarKingCtrl } from './StarKingCtrl';
import { StarKingModel } from './StarKingModel';

const BRACKET = 1;

/** The star king: a contest of three teams against three. */
export class StarKingView extends ChampionMatchView {
  static override readonly funcId: number = Func.STAR_KING;
  protected override readonly reds = [28403, 22402];

  override initUI(): void {
    super.initUI();
    this.observe(StarKingModel.ins().postRecords, (records) => Vopen('StarKingRecordView', records));
  }

  override open(tab = BRACKET): void {
    super.open(Contest.STAR_KING, tab);
    // Asked at each opening. The answer goes to postMainUI, which opens this window itself if
    // isOpen was set, and then clears the flag.
    StarKingCtrl.ins().sendMainUIMsg();
  }

  protected override setLineup(): void {
    FightCtrl.ins().arrayGetMoreFormation(SKH.fightTypes, ATTACK, SKH.fightTypes[0]);
  }

  protected override showBattles(): void {
    StarKingCtrl.ins().sendRecordsMsg();
  }

  protected override showRewards(): void {
    Vopen('StarKingRewardView');
  }
}
