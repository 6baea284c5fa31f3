import { tell } from '../../../battle/flow/pieces';
import { WON } from '../../../battle/sim/fightTypes';
import { Vclose } from '../../../framework/view/ViewMgr';
import { FightView } from '../../../battle/view/FightView';
import { SkyCrackFightUIView } from './SkyCrackFightUIView';

/** A battle in a crack of the sky: eight fight types. */
export class SkyCrackFightView extends FightView {
  static override readonly result = 'SkyCrackFightResultWin';
  static override readonly floatPanel = 'SkyCrackFightFloatPanel';
  static override readonly hud = SkyCrackFightUIView;

  /** A box may wait on the map. */
  override close(isAgain?: unknown): void {
    const { fightResult } = this;
    super.close(isAgain);
    if (isAgain !== true && fightResult?.result === WON && fightResult['skyResult']?.is_box) tell('SkyCrackModel', { showMapBox: true });
    Vclose('SkyCrackBossBuffPopView');
  }
}
