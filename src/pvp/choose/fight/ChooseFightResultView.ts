import { tell } from '../../../battle/flow/pieces';
import { VSFightResultView } from '../../match/fight/VSFightResultView';

const CHOOSE = 66;

/** How the match that was watched has ended; those among the stars are shown in the same way. */
export class ChooseFightResultView extends VSFightResultView {
  protected override get home() {
    return this.fightType === CHOOSE ? ('ChooseMainView' as const) : ('StarArenaView' as const);
  }

  override closeSelf(): void {
    tell(this.fightType === CHOOSE ? 'ChooseModel' : 'StarArenaModel', { seenFid: this.fightResult?.fid ?? '' });
    super.closeSelf();
  }
}
