import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { DEFENCE } from '../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../hero/formation/ArraySystemHelper';
import type { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { LEAGUE_FIGHT } from './AbattoirModel';

/** Opens the line-up that defends, once it is there; only for who has asked, and if he is still to be seen. */
export function openDefence(
  asker: BaseView, fightType = LEAGUE_FIGHT, screen: 'AbattoirArrayView' | 'CloudTopArrayView' = 'AbattoirArrayView',
): void {
  const model = FightModel.ins();
  const open = (types: readonly number[]) => {
    if (!types.includes(fightType)) return;
    model.offEv('ARRAYDATAEVENT', open, asker);
    Vopen(screen, ArraySystemHelper.getArrayDisplayData(fightType, DEFENCE), true, undefined, DEFENCE);
  };
  model.removeAll(asker);
  model.onEv('ARRAYDATAEVENT', open, asker);
  FightCtrl.ins().arraySystemRequest(fightType, DEFENCE, true);
}
