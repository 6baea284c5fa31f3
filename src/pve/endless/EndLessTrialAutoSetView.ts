/*
 * Ties the window for automatic buffs to the trial's model and controller. Reading goes through
 * the model; changes are sent as requests, and the model takes them over from the reply.
 */
import { Conf } from '../../framework/config/Conf';
import type { BuffRow } from './BuffOffer';
import { EndLessAutoSetWin } from './EndLessAutoSetWin';
import { EndLessTrialCtrl } from './EndLessTrialCtrl';
import { EndLessTrialModel } from './EndLessTrialModel';

/** Buffs that are chosen by themselves in the trial. */
export class EndLessTrialAutoSetView extends EndLessAutoSetWin {
  protected readonly model = EndLessTrialModel.ins();

  protected get news() {
    const { viewInfo, endlessFightSetAuto, endlessFightSetAutoBuffOrder } = this.model;
    return [viewInfo, endlessFightSetAuto, endlessFightSetAutoBuffOrder];
  }

  /**
   * Before any info has come autoSatus is undefined, which counts as off.
   */
  protected get isAuto(): boolean {
    return this.model.allInfo.autoSatus === 1;
  }

  /**
   * Searches the table by BuffSkill, not by row key, and gives undefined for an unknown buff.
   */
  protected rowOf(buff: number): BuffRow | undefined {
    return Object.values(Conf.EndlessFightBuffCnf).find(({ BuffSkill }) => BuffSkill === buff);
  }

  protected sendAuto(on: boolean): void {
    EndLessTrialCtrl.ins().endlessFightSetAutoReq(on ? 1 : 0);
  }

  protected sendOrder(order: readonly number[]): void {
    EndLessTrialCtrl.ins().endlessFightSetAutoBuffOrderReq(order);
  }
}
