import { FightView } from '../../../battle/view/FightView';

/** A battle in the abyss. */
export class AbyssFightView extends FightView {
  static override readonly fightType = 42;
  static override readonly result = 'AbyssFightResult';
}
