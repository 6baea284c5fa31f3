import { FightView } from '../../../battle/view/FightView';
import { BraveFightUIView } from './BraveFightUIView';

/** A battle of the brave: a boss who cannot fall, and as much damage as the time allows. */
export class BraveFightView extends FightView {
  static override readonly fightType = 33;
  static override readonly result = 'BraveFightResultView';
  static override readonly floatPanel = 'BraveResultFloatPanel';
  static override readonly hud = BraveFightUIView;
}
