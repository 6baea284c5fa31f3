import { FightView } from '../FightView';

/** A battle of the brave. */
export class BraveFightView extends FightView {
  static override readonly fightType = 33;
  static override readonly floatPanel = 'BraveResultFloatPanel';
}
