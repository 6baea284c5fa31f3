import { FightView } from '../../../battle/view/FightView';

/** The end of the relic tower. */
export class RelicTowerFinalFightView extends FightView {
  static override readonly fightType = 138;
}
