import { FightView } from '../FightView';

/** A floor of the stellar tower. */
export class StellarTowerFightView extends FightView {
  static override readonly fightType = 126;
}
