import { FightView } from '../FightView';

/** The end of the relic tower. */
export class RelicTowerFinalFightView extends FightView {
  static override readonly fightType = 138;
}
