import { Tween } from '../../engine';
import type { BaseController } from './BaseController';
import { TimerMgr } from './TimerMgr';

type Ctrl = { new (): BaseController; ins(): BaseController };

/** All controllers of the client, in the order of their files. */
export class CtrlMgr {
  private static readonly classes: Ctrl[] = [];
  /** What else starts anew after a reconnection: the server's red points, the icons of the main screen. */
  static readonly afterReset = new Set<() => void>();

  static register(type: Ctrl): void {
    if (!this.contains(type)) this.classes.push(type);
  }

  static unregister(type: Ctrl): void {
    if (this.contains(type)) this.classes.splice(this.classes.indexOf(type), 1);
  }

  static contains(type: Ctrl): boolean {
    return this.classes.includes(type);
  }

  /** Makes every controller and model; with `rebuild` the old ones go first, with all that they knew. */
  static init(rebuild = false): void {
    if (rebuild) {
      for (const type of this.classes) {
        const ctrl = type.ins();
        Tween.stop(ctrl);
        TimerMgr.ins().removeAll(ctrl);
        ctrl.destroy();
      }
    }
    const models = this.classes.map((type) => type.ins().getModel());
    for (const model of models) {
      model?.init();
      model?.onInitAssociatedRP();
    }
  }

  /** After a reconnection. */
  static resetModels(): void {
    for (const type of this.classes) type.ins().resetModel();
    for (const refresh of this.afterReset) refresh();
  }
}
