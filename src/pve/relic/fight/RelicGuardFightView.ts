import { FightView } from '../../../battle/view/FightView';

/** A battle for a guarded relic. */
export class RelicGuardFightView extends FightView {
  static override readonly fightType = 53;
}
