import { EndLessBuffRenderer } from './EndLessBuffRenderer';
import { nextStep } from './nextStep';

/** A buff for the next step of the trial. */
export class EndLessTrialBuffRenderer extends EndLessBuffRenderer {
  onBtnFightHandler(): void {
    nextStep(this.data.id, this.data);
  }
}
