import { RES_DIR_MC_HERO } from '../util/resDirs';
import { MovieClip } from './MovieClip';
import { STAND } from './stand';

const MOVE = 'run';
const SIZE = 750;
const FEET = { x: 375, y: 680 };

/** A hero as a clip; its actions are the labels of its file. */
export class CommonHeroMc extends MovieClip {
  private file = '';

  /** Shows a hero, who stands. */
  initFile(name: string): void {
    this.file = RES_DIR_MC_HERO + name;
    this.playFile(this.file, -1, STAND);
  }

  /** Does something so many times, below 0 for ever. Running can have a file of its own. */
  playAction(action: string, loops = -1): void {
    // Only its file tells whether it runs in another one.
    if (action === MOVE && !this.reel.count) return;
    const other = action === MOVE ? `${this.file}_run` : this.file;
    this.playFile(this.isExistAction(action) ? this.source : other, loops, action);
  }

  isExistAction(label: string): boolean {
    return this.reel.labels.includes(label);
  }

  /** Turns to the side of its team. */
  changTarget(side: number): void {
    this.mirrored = side === 0 || side === 2;
  }

  refreshDBAni({ name, moveName }: { name: string; moveName?: string }): void {
    this.initFile(name);
    this.playAction(moveName || STAND);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    Object.assign(this, { width: SIZE, height: SIZE, anchorX: FEET.x, anchorY: FEET.y });
  }
}
