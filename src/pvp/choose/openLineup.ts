import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ATTACK } from '../../battle/sim/fightTypes';
import type { BaseView } from '../../framework/view/BaseView';
import { ChooseArrayView } from './ChooseArrayView';
import { ChooseHelper } from './ChooseHelper';

/** Opens the line-up screen once what the player has saved is there, unless the window that wants it has gone by then. */
export function openLineup(asker: BaseView, side = ATTACK, startTime = 0): void {
  const { fightTypes } = ChooseHelper, model = FightModel.ins();
  const open = (types: readonly number[]) => {
    if (!fightTypes.some((type) => types.includes(type))) return;
    model.removeAll(asker);
    // Without an opponent only the player's own side shows.
    ChooseArrayView.open(startTime, side, !startTime);
  };
  model.removeAll(asker);
  model.onEv('ARRAYDATAEVENT', open, asker);
  FightCtrl.ins().arrayGetMoreFormation(fightTypes, side);
}
