/*
 * Gives a reward box an animation named by the subclass: created when the box is first ready, then
 * shown or hidden with its state, and released when the box leaves the stage.
 */
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { BoxState, CmnRewBox, type RewBoxInfo } from '../reward/CmnRewBox';

/** A reward box with an animation of its own behind it while it can be taken. */
export abstract class EffectRewBox<T extends RewBoxInfo = RewBoxInfo> extends CmnRewBox<T> {
  protected abstract readonly effect: string;
  private playing: BaseUIEntity | null = null;

  protected override addEffDB(): void {
    super.addEffDB();
    const isReady = this.data.state === BoxState.READY;
    const { item } = this.ui;
    // `??=` keeps it at one animation, however often the box is ready again.
    if (isReady) this.playing ??= createDB(this.effect, item.width / 2, item.height / 2, this, 1, 1, this.indexOf(item));
    if (this.playing) this.playing.visible = isReady;
  }

  protected override leftStage(): void {
    super.leftStage();
    this.playing?.release();
    // Without this the next ready state would show the released animation instead of creating one.
    this.playing = null;
  }
}
