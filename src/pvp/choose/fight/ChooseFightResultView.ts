import { tell } from '../../../battle/flow/pieces';
import { FightType } from '../../../battle/sim/fightTypes';
import { VSFightResultView } from '../../match/fight/VSFightResultView';

/** How the match that was watched has ended; those among the stars are shown in the same way. */
export class ChooseFightResultView extends VSFightResultView {
  protected override get home() {
    return this.fightType === FightType.CHOOSE_ARENA ? ('ChooseMainView' as const) : ('StarArenaView' as const);
  }

  override closeSelf(): void {
    tell(this.fightType === FightType.CHOOSE_ARENA ? 'ChooseModel' : 'StarArenaModel', { seenFid: this.fightResult?.fid ?? '' });
    super.closeSelf();
  }
}
