import type { txranking } from '../../../build/types/messages';
import { FightType } from '../../battle/sim/fightTypes';
import { VSResultView } from '../match/VSResultView';
import { ChooseModel } from './ChooseModel';

/** How a match has ended that the player has not watched. */
export class ChooseResultView extends VSResultView<txranking.S2c_txranking_result> {
  protected override readonly fightType = FightType.CHOOSE_ARENA;

  override closeSelf(): void {
    ChooseModel.ins().seenFid = this.result.fid;
    super.closeSelf();
  }
}
