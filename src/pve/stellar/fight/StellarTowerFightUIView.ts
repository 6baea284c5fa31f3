import { call } from '../../../framework/event/features';
import { FightUIView } from '../../../battle/view/hud/FightUIView';

/** Around a battle in the stellar tower, which can be skipped after enough floors. */
export class StellarTowerFightUIView extends FightUIView {
  protected override checkCanSkipFight(): boolean {
    return (call('StellarTowerModel.checkIsCanSkip') ?? true) && super.checkCanSkipFight();
  }
}
