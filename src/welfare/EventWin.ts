import type { Fits, Picture, Visual } from '../engine';
import { createDB } from '../framework/anim/createDB';
import { TimerMgr } from '../framework/event/TimerMgr';
import { BaseWin } from '../framework/view/BaseWin';
import { GameSceneModel } from '../role/GameSceneModel';

/**
 * A window of an event that runs for a time. Parts of its skin that have these names follow it: `imgBg` is its ground,
 * `imgBanner` what it is about, `groupEffect` holds its animation.
 */
export class EventWin<S extends Fits<S> = any> extends BaseWin<S> {
  /** By the server's clock; 0 for none. */
  private end = 0;

  set setHelpId(rule: number) {
    this.setBtnHelp(rule);
  }

  set bgSource(source: string) {
    const picture = this.part<Picture>('imgBg');
    if (picture) picture.source = source;
  }

  set bannerSource(source: string) {
    const picture = this.part<Picture>('imgBanner');
    if (picture) picture.source = source;
  }

  /** How many seconds it still runs. Setting them begins to count. */
  get leftTime(): number {
    return GameSceneModel.ins().getLeftTime(this.end);
  }
  set leftTime(seconds: number) {
    TimerMgr.ins().remove(this.tick, this);
    this.end = seconds > 0 ? GameSceneModel.ins().serverTime + seconds : 0;
    if (this.end) TimerMgr.ins().doTimer(1000, 0, this.tick, this);
    this.tick();
  }

  /** Runs each second with those that are left. */
  everyCountCB(_left: number): void {}

  /** It is over. */
  endCountCB(): void {}

  setBgEft(name: string, x: number, y: number): Visual {
    return createDB(name, x, y, this.part('groupEffect') ?? this);
  }

  protected override leftStage(): void {
    super.leftStage();
    TimerMgr.ins().remove(this.tick, this);
  }

  private tick() {
    const { leftTime: left } = this;
    this.everyCountCB(left);
    if (left > 0) return;
    TimerMgr.ins().remove(this.tick, this);
    this.endCountCB();
  }
}
