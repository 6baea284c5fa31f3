import { FightView } from '../FightView';
import { MazeFightUIView } from '../hud/MazeFightUIView';

/** A battle in the maze. */
export class MazeFightView extends FightView {
  static override readonly fightType = 5;
  static override readonly hud = MazeFightUIView;
}
