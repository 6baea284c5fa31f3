/*
 * Moves a hero figure along a row of points in two nested layers: the group itself glides over the
 * ground with its shadow, while `body` inside it goes up and down. `put` sets it down at once and
 * stops whatever runs; `walk` queues the legs and leaves the figure running at the end, until
 * `put` or leaving the stage brings it to rest. The figure is made on entering the stage, and
 * without one the movement still runs.
 */
import { Group, Picture, type Point, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HeroModel } from '../../hero/HeroModel';

const SIZE = 0.6;
const STEP = 260;
const JUMP = 34;
/** The feet stand a little below the middle of an island. */
const FEET = 34;

/** The first hero of the line-up, who hops from island to island. */
export class MonopolyWalker extends Group {
  private readonly body = this.add(new Group());
  private figure: BaseUIEntity | null = null;

  constructor() {
    super();
    this.childrenTouchable = false;
  }

  put({ x, y }: Point): void {
    this.rest();
    Object.assign(this, { x, y: y + FEET });
  }

  /** `landed` hears of each island by its place on the way. */
  walk(way: readonly Point[], landed: (step: number) => void): void {
    const { body } = this, walk = Tween.of<Group>(this), hop = Tween.of(body);
    this.play('run');
    way.forEach(({ x, y }, i) => {
      // `face` runs when its leg begins, so it compares with the place reached by then. Both
      // tweens take 260 ms a leg (the hop as 130 up and 130 down), so the feet touch down just as
      // the island is reached.
      walk.call(() => this.face(x)).to({ x, y: y + FEET }, STEP).call(() => landed(i));
      hop.to({ y: -JUMP }, STEP / 2, 'sineOut').to({ y: 0 }, STEP / 2, 'sineIn');
    });
  }

  private face(x: number) {
    // A leg that goes straight up or down, within 1 pixel, keeps the last direction.
    if (Math.abs(x - this.x) > 1) this.mirrored = x < this.x;
  }

  private rest() {
    // Stopping the walk also drops the `landed` calls still queued. A hop may be cut in mid-air,
    // so `body` has to be put back to 0.
    Tween.stop(this);
    Tween.stop(this.body);
    this.body.y = 0;
    this.play(STAND);
  }

  private play(action: string) {
    if (this.figure && this.figure.aniName !== action) this.figure.play(action);
  }

  protected override enteredStage(): void {
    const [hero] = HeroModel.ins().lineUp, dbName = hero && CommonUtils.getHeroModelByNo(hero.HeroNo, hero.FashionNo);
    // Index 0 puts the shadow beneath `body`, and `leftStage` counts on finding it there.
    this.add(Object.assign(new Picture('guild_adv_shade_png'), { x: -50, y: -16, width: 100, height: 32 }), 0);
    this.figure = dbName ? createDB({ dbName, aniName: STAND }, 0, 0, this.body, SIZE, SIZE) : null;
  }

  protected override leftStage(): void {
    this.rest();
    this.figure = null;
    this.body.clear();
    this.remove(this.at(0)!);
  }
}
