/*
 * Ties the window for automatic buffs to the camp mode: state and news come from the camp's model,
 * rows from its table, and changes go out through its controller.
 */
import type { BuffRow } from './BuffOffer';
import { EndLessAutoSetWin } from './EndLessAutoSetWin';
import { EndLessCampCtrl } from './EndLessCampCtrl';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCampModel } from './EndLessCampModel';

/** Buffs that are chosen by themselves for the camp that is being played. */
export class EndLessCampAutoSetView extends EndLessAutoSetWin {
  protected readonly model = EndLessCampModel.ins();

  protected get news() {
    // The order, the switch and the camp can each change alone, so the window listens for all
    // three.
    const { postViewInfo, campLongFightSetAuto, campLongFightSetAutoBuffOrder } = this.model;
    return [postViewInfo, campLongFightSetAuto, campLongFightSetAutoBuffOrder];
  }

  protected get isAuto(): boolean {
    return this.model.autoStatus;
  }

  protected rowOf(buff: number): BuffRow | undefined {
    return EndLessCampHelp.getBuffsMap().get(buff);
  }

  protected sendAuto(on: boolean): void {
    EndLessCampCtrl.ins().campLongFightSetAutoReq(on ? 1 : 0);
  }

  protected sendOrder(order: readonly number[]): void {
    // The order is sent together with its camp; before a camp is known, 0 goes in its place.
    EndLessCampCtrl.ins().campLongFightSetAutoBuffOrderReq(this.model.allInfo.camp ?? 0, order);
  }
}
