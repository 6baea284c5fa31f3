import { type Ease, type EaseName, frames, type Point, Tween, Visual } from '../../engine';

export interface Flight {
  duration?: number;
  ease?: Ease | EaseName;
  /** Called when it has landed. */
  cb?: () => void;
}

/** It rests so long before it counts as landed. */
const LANDING = 50;

/** Small movements that many windows use. */
export class EffectUtils {
  /** Fades out and in for ever, each in that time. */
  static startFlicker(object: Visual, ms = 1000): void {
    this.stopFlicker(object);
    Tween.of(object, { loop: true }).to({ alpha: 0 }, ms).to({ alpha: 1 }, ms);
  }

  static stopFlicker(object: Visual): void {
    Tween.stop(object);
    object.alpha = 1;
  }

  /** One frame later, lets things fly from one place to where they lie. `landed` runs for each. */
  static burstUp(origin: Visual | Point, items: readonly Visual[], landed?: () => void, ms = 200): void {
    frames.nextFrame(() => {
      for (const item of items) this.FlyToInner(origin, item, { duration: ms, cb: landed });
    });
  }

  /** Lets it fly to where it lies, from the middle of another object or from a point beside it. */
  static FlyToInner(origin: Visual | Point, item: Visual, { duration = 200, ease = 'linear', cb }: Flight = {}): void {
    Tween.stop(item);
    // Only drawn elsewhere: the layout may go on placing it.
    item.offsetX = 0;
    item.offsetY = 0;
    const from = middleOf(item);
    const to = origin instanceof Visual ? middleOf(origin) : (item.parent?.toStage(origin.x, origin.y) ?? origin);
    const start = item.parent?.fromStage(from.x, from.y) ?? from;
    const end = item.parent?.fromStage(to.x, to.y) ?? to;
    item.offsetX = end.x - start.x;
    item.offsetY = end.y - start.y;
    item.visible = true;
    Tween.of(item)
      .to({ offsetX: 0, offsetY: 0 }, duration, ease)
      .wait(LANDING)
      .call(() => {
        Tween.stop(item);
        cb?.();
      });
  }
}

const middleOf = (object: Visual) => object.toStage(object.width / 2, object.height / 2);
