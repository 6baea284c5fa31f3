import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightType } from '../../../battle/sim/fightTypes';
import { VSFightResultView } from '../../match/fight/VSFightResultView';

/** The result of an arena's battle for a view that shows it itself. */
export class ArenaFightResultView extends VSFightResultView {
  protected override get home() {
    return 'ArenaSimpleView' as const;
  }

  override close(): void {
    super.close();
    FightCtrl.ins().arraySystemRequest(FightType.ARENA);
  }
}
