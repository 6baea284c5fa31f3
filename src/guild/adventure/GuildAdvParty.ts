/*
 * Draws up to three heroes over one shade and moves them over the map as a single group. Calling
 * walk sets the target and hooks step to every frame; step moves the group and then calls moved,
 * so that the map can follow. Arriving doesn't unhook step: the callback given to walk has to
 * start the next walk or call rest.
 */
import { frames, Group, Picture } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Mover } from '../../framework/util/map/Mover';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { HeroModel } from '../../hero/HeroModel';

const RUN = 'run';
const SIZE = 0.5;
/** The first one leads, the others follow him. */
const PLACES = [[8, 6], [-34, -4], [34, -14]] as const;
const SPEED = 330;

/** Some heroes of the main line-up, who walk over the map. Its x and y are where their leader stands. */
export class GuildAdvParty extends Group {
  private readonly mover = new Mover(this);
  private heroes: BaseUIEntity[] = [];
  /** Called on the way, in each frame, and at the end. */
  moved = (): void => {};
  private arrived = (): void => {};

  constructor() {
    super();
    this.childrenTouchable = false;
    // Registered once; it reads arrived only at the end of a move, so each walk can put in its own
    // callback.
    this.mover.setCompleteFunc(() => this.arrived(), this);
  }

  get isWalking(): boolean {
    return this.mover.moving;
  }

  walk(x: number, y: number, then: () => void): void {
    this.arrived = then;
    // A way straight up or down keeps the party facing as it was.
    if (Math.abs(x - this.x) > 1) this.mirrored = x < this.x;
    this.play(RUN);
    frames.every(this.step, this);
    this.mover.move(frames.now, x, y, SPEED);
  }

  rest(): void {
    frames.drop(this.step, this);
    this.mover.stopMove();
    this.play(STAND);
  }

  private step() {
    this.mover.update(frames.now);
    this.moved();
  }

  private play(action: string) {
    // Heroes already in the action aren't started again, so the run doesn't jerk from one cell to
    // the next.
    for (const hero of this.heroes) if (hero.aniName !== action) hero.play(action);
  }

  protected override enteredStage(): void {
    this.add(Object.assign(new Picture('guild_adv_shade_png'), { x: -75, y: -20 }));
    this.heroes = HeroModel.ins().lineUp.slice(0, PLACES.length).map(({ HeroNo, FashionNo }, i) => {
      const [x, y] = PLACES[i]!, dbName = CommonUtils.getHeroModelByNo(HeroNo, FashionNo);
      const hero = createDB({ dbName, aniName: STAND }, x, y, this, SIZE, SIZE);
      // A hero who stands lower is drawn in front: the leader at 6 covers those at -4 and -14.
      hero.depth = y;
      return hero;
    });
    this.byDepth = true;
  }

  protected override leftStage(): void {
    this.rest();
    this.heroes = [];
    this.clear();
  }
}
