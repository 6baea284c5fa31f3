import { FightView } from '../../../battle/view/FightView';

/** A battle for a realm. */
export class RealmFightView extends FightView {
  static override readonly fightType = 19;
}
