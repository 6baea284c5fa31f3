import { FightView } from '../../../battle/view/FightView';

/** A battle against a god who has come. */
export class GodComeFightView extends FightView {
  static override readonly fightType = 39;
}
