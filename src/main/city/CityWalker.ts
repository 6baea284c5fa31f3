import { Group, random, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';

/** A figure of battles. */
const FIGURE = 1;
const SIZE = 0.44;
/** In pixels a second. */
const PACE = 34;
/** A stroll is a slow run. */
const STEPS = 0.5;

/** Somebody who strolls up and down an island, and stands about between. */
export class CityWalker extends Group {
  private readonly figure;

  constructor(model: string, private readonly from: number, private readonly to: number, y: number) {
    super();
    this.figure = createDB({ dbName: model, dbType: FIGURE, aniName: STAND }, 0, 0, this, SIZE, SIZE);
    this.x = random.between(from, to);
    this.y = y;
    this.mirrored = random.next() < 0.5;
  }

  protected override enteredStage(): void {
    this.rest();
  }

  protected override leftStage(): void {
    Tween.stop(this);
  }

  private rest() {
    this.figure.play(STAND);
    this.figure.setPlayTimeScale(1);
    Tween.of(this).wait(random.between(1500, 6000)).call(this.stroll, this);
  }

  private stroll() {
    const x = random.between(this.from, this.to);
    this.mirrored = x < this.x;
    this.figure.play('run');
    this.figure.setPlayTimeScale(STEPS);
    Tween.of(this).to({ x }, (Math.abs(x - this.x) / PACE) * 1000).call(this.rest, this);
  }
}
