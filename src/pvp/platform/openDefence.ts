import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ArraySystemHelper } from '../../battle/formation/ArraySystemHelper';
import type { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { LEAGUE_FIGHT } from './AbattoirModel';

const DEFENCE = 2;

/** Opens the line-up that defends the player's cups, once it is there; only for who has asked, and if he is still to be seen. */
export function openDefence(asker: BaseView): void {
  const model = FightModel.ins();
  const open = (types: readonly number[]) => {
    if (!types.includes(LEAGUE_FIGHT)) return;
    model.offEv('ARRAYDATAEVENT', open, asker);
    Vopen('AbattoirArrayView', ArraySystemHelper.getArrayDisplayData(LEAGUE_FIGHT, DEFENCE), true, undefined, DEFENCE);
  };
  model.removeAll(asker);
  model.onEv('ARRAYDATAEVENT', open, asker);
  FightCtrl.ins().arraySystemRequest(LEAGUE_FIGHT, DEFENCE, true);
}
