import { FightView } from '../../../battle/view/FightView';

/** A battle for the house of food. */
export class FoodEventFightView extends FightView {
  static override readonly fightType = 73;
}
