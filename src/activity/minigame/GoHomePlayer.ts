import { Picture } from '../../engine';

/** Somebody who is led home along a drawn line. */
export class GoHomePlayer extends Picture {
  /** Can his line be drawn? */
  playerCanDraw = true;
  /** Is a finger on him? */
  playerDown = false;

  resetStatus(): void {
    this.playerCanDraw = true;
    this.playerDown = false;
  }
}
