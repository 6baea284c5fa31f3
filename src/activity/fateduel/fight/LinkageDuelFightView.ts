import { FightView } from '../../../battle/view/FightView';

/** A duel with guests of another world. */
export class LinkageDuelFightView extends FightView {
  static override readonly fightType = 133;
}
