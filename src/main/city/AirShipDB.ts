/*
 * Plays an animation once, hides it, waits for the interval and starts over. The loop lives on its
 * timer, as played and again hand over to each other.
 */
import { Group } from '../../engine';
import { type BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { TimerMgr } from '../../framework/event/TimerMgr';

/** An animation that plays again and again, with a rest between. */
export class AirShipDB extends Group {
  private readonly entity: BaseUIEntity;

  constructor(name: string, private readonly interval = 0) {
    super();
    this.entity = createDB({ dbName: name, loopTime: 1, onLoop: () => this.played() }, 0, 0, this);
  }

  protected override leftStage(): void {
    // Otherwise the pending timer would wake the animation after it has gone.
    TimerMgr.ins().removeAll(this);
  }

  private played() {
    this.entity.visible = false;
    TimerMgr.ins().delayTimer(this.interval, this.again, this);
  }

  private again() {
    this.entity.visible = true;
    this.entity.play(this.entity.aniName, 1);
  }
}
