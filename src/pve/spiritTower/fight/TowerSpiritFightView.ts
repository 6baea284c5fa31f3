import { FightView } from '../../../battle/view/FightView';

/** A floor of the spirit tower. The next one goes on in its place. */
export class TowerSpiritFightView extends FightView {
  static override readonly fightType = 21;
}
