import { FightView } from '../FightView';

/** Training: who stands until the time is over has won. */
export class TrainFightView extends FightView {
  static override readonly fightType = 132;
}
