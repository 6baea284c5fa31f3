import type { themeactivity } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';

export type JadeAct = themeactivity.JadeAct;

/** Activities that come round, each with a window of its own: which of them run. */
export class JadeActivateModel extends BaseModel {
  private acts: readonly JadeAct[] = [];

  setActs(acts: readonly JadeAct[]): void {
    this.acts = acts;
    this.dispatch('UPDATE_ACT');
  }

  getActData(actNo: number): JadeAct | undefined {
    return this.acts.find((act) => act.actNo === actNo);
  }

  IsOpenByActNo(actNo: number): boolean {
    return !!this.getActData(actNo)?.isOpen;
  }
}
