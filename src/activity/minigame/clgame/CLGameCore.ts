import { Emitter, frames } from '../../../engine';
import type { CLGameScene } from './CLGameScene';
import { CLMap } from './CLMap';
import { PlayerState } from './CLPlayer';
import { UISceneComponent } from './UISceneComponent';

/** After a long pause the game goes on where it was. */
const LONGEST = 100;
/** So long one sees how a level has ended, in seconds. */
const SEEN = 0.9;

declare module '../../../engine' {
  interface Signals {
    /** Once more from the beginning. */
    AGAIN: unknown;
    /** Out of the game. */
    EXIT: unknown;
    FAILED: unknown;
    PASSED: unknown;
  }
}

/** The platform game: one clock for the level and what stands around it. Whoever begins it ends it. */
export class CLGameCore extends Emitter {
  paused = true;
  /** How long the running frame lasts, in milliseconds. */
  frameTime = 0;
  readonly ui: UISceneComponent;

  constructor(readonly scene: CLGameScene) {
    super();
    this.ui = new UISceneComponent(this);
  }

  begin(): void {
    this.ui.onEnabled();
    frames.every(this.step, this);
  }

  end(): void {
    frames.drop(this.step, this);
    this.ui.onDisabled();
  }

  /** The level stands ready; `paused` lets it begin. */
  setPass(level: number, rows: readonly string[]): void {
    this.ui.reset();
    this.scene.build(new CLMap(rows));
    this.ui.setPass(level);
  }

  private step(ms: number) {
    if (this.paused || frames.hidden) return;
    const { scene, ui } = this;
    this.frameTime = Math.min(ms, LONGEST);
    scene.update(this.frameTime);
    const { player } = scene;
    if (player.isFree) ui.update();
    else if (player.since > SEEN) this.raise(player.state === PlayerState.WINS ? 'PASSED' : 'FAILED');
  }
}
