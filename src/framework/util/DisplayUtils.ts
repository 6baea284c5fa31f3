import { Group, List, Scroller, Tween, type Visual } from '../../engine';
import { TimerMgr } from '../event/TimerMgr';

/** What many views do to what they show. */
export class DisplayUtils {
  /** Shows it or not, and with it the room that it takes. */
  static setVisibleAndLayout(object: Visual | null | undefined, on: boolean): void {
    if (!object) return;
    object.visible = on;
    object.inLayout = on;
  }

  /** Ends the movements of all that it holds, and the timers of what scrolls; empties its lists. */
  static cleanView(container: Group): void {
    for (let i = container.count - 1; i >= 0; i--) {
      const child = container.at(i)!;
      Tween.stop(child);
      if (child instanceof List) child.rows = null;
      if (child instanceof Scroller && child.view) TimerMgr.ins().removeAll(child.view);
      if (child instanceof Group) this.cleanView(child);
    }
  }
}
