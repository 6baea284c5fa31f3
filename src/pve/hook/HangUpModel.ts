import type { totalfastreap } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { postRedPoint } from '../../framework/event/marks';

export type HookGoal = totalfastreap.Goal;

/** What all players of the server get when enough of them have the privilege of fast hooks. */
export class HangUpModel extends BaseModel {
  /** So many players have it. */
  count = 0;
  /** 1: so has the player. */
  privilege = 0;
  goals: readonly HookGoal[] = [];

  setInfo({ count, privilege, goals = [] }: totalfastreap.S2c_total_fast_reap): void {
    Object.assign(this, { count, privilege, goals: goals.toSorted((a, b) => a.count - b.count) });
    this.changed();
  }

  setGoal(goal: HookGoal): void {
    this.goals = this.goals.map((one) => (one.count === goal.count ? goal : one));
    this.changed();
  }

  /** Something can be taken. */
  @postRedPoint(1)
  postGoals() {
    return this.goals.some(({ count, ntake, stake }) => count <= this.count && (!ntake || (!stake && !!this.privilege)));
  }

  private changed() {
    this.dispatch('GOALS_CHANGE');
    this.postGoals();
  }
}
