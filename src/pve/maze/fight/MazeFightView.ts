/*
 * Ties fight type 5 to the HUD whose exit also refreshes the maze chapter.
 */
import { FightView } from '../../../battle/view/FightView';
import { MazeFightUIView } from './MazeFightUIView';

/** A battle in the maze. */
export class MazeFightView extends FightView {
  static override readonly fightType = 5;
  static override readonly hud = MazeFightUIView;
}
