import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { VSFightResultView } from '../../match/fight/VSFightResultView';

const FIGHT = 3;

/** The result of an arena's battle for a view that shows it itself. */
export class ArenaFightResultView extends VSFightResultView {
  protected override get home() {
    return 'ArenaSimpleView' as const;
  }

  override close(): void {
    super.close();
    FightCtrl.ins().arraySystemRequest(FIGHT);
  }
}
