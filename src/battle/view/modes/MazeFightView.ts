import { FightView } from '../FightView';

/** A battle in the maze. */
export class MazeFightView extends FightView {
  static override readonly fightType = 5;
}
