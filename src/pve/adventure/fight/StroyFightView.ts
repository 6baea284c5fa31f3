import { FightView } from '../../../battle/view/FightView';

/** A battle of the adventure stories. */
export class StroyFightView extends FightView {
  static override readonly fightType = 2;
}
