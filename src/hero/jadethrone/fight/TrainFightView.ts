import { FightView } from '../../../battle/view/FightView';
import { TrainFightUIView } from './TrainFightUIView';

/** Against the training dummy, which counts all blows and never falls: who stands until the time is over has won. */
export class TrainFightView extends FightView {
  static override readonly fightType = 132;
  static override readonly result = 'TrainResultView';
  static override readonly floatPanel = 'TrainResultFloatPanel';
  static override readonly hud = TrainFightUIView;
}
