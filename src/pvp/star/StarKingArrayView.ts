import { ATTACK } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { SKH } from './SKH';
import { TrioArrayView } from './TrioArrayView';

/** The three teams with which the player takes part in the star king. */
export class StarKingArrayView extends TrioArrayView {
  protected override readonly tells = false;

  /** Opens the saved teams; their line-ups must be there. */
  static showArrayView(): void {
    Vopen(StarKingArrayView, SKH.fightTypes.map((type) => ArraySystemHelper.getArrayDisplayData(type, ATTACK)), true, undefined, ATTACK);
  }

  protected override onSaveSuc(): void {
    Toast.popTip(SKH.saveArrayTip ? Lang.STAR_KING_ARRAY_TIP : Lang.ARRAYSAVESUCCESS);
    super.onSaveSuc();
  }
}
