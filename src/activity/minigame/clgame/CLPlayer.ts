import type { PlayerCtrComponent } from './PlayerCtrComponent';

/** What the figure does. The last ones end the level. */
export const PlayerState = { STANDS: 0, RUNS: 1, JUMPS: 2, WINS: 7, OUT_OF_TIME: 8, HIT: 9 } as const;

/** The figure of the player: how it moves, and what it does. */
export class CLPlayer {
  state: number = PlayerState.STANDS;
  /** For so long, in seconds. */
  since = 0;

  constructor(readonly control: PlayerCtrComponent) {}

  /** Does it still do what the buttons say? */
  get isFree(): boolean {
    return this.state < PlayerState.WINS;
  }

  /** What has ended the level stays. */
  changeState(state: number): void {
    if (state === this.state || !this.isFree) return;
    this.state = state;
    this.since = 0;
  }

  update(seconds: number): void {
    const { control } = this;
    this.since += seconds;
    if (!this.isFree) return;
    control.update(seconds);
    this.changeState(!control.isOnGround ? PlayerState.JUMPS : control.speedX ? PlayerState.RUNS : PlayerState.STANDS);
  }
}
