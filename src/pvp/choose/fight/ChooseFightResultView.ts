import { VSFightResultView } from '../../match/fight/VSFightResultView';
import { ChooseModel } from '../ChooseModel';

const CHOOSE = 66;

/** How the match that was watched has ended; those among the stars are shown in the same way. */
export class ChooseFightResultView extends VSFightResultView {
  protected override get home() {
    return this.fightType === CHOOSE ? ('ChooseMainView' as const) : ('StarArenaView' as const);
  }

  override closeSelf(): void {
    if (this.fightType === CHOOSE) ChooseModel.ins().seenFid = this.fightResult?.fid ?? '';
    super.closeSelf();
  }
}
