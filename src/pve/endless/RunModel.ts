import type { Start } from '../../battle/flow/Mode';
import { BaseModel } from '../../framework/event/BaseModel';

/** How a battle of a run ended, and what may be chosen for the next one. */
export interface StepResult {
  /** 1 won. */
  readonly result: number;
  readonly buffs?: readonly number[];
  readonly step?: number;
  readonly level?: number;
  readonly wave?: number;
}

/** Tells the view of a run how it goes on. */
export abstract class RunModel extends BaseModel {
  private result: StepResult | undefined;

  get endlessResult(): StepResult | undefined {
    return this.result;
  }
  set endlessResult(result: StepResult | undefined) {
    this.result = result;
    this.dispatch('EVENT_ENDLESS_RESULT');
  }

  /** The next battle of the run, for the view that shows the last one. */
  set endlessRestart(start: Start) {
    this.dispatch('EVENT_ENDLESS_RESTART', start);
  }

  /** The server does not go on with the run: no view waits for its next battle. */
  refuseRun(): void {
    this.dispatch('EVENT_ENDLESS_REFUSED');
  }
}
