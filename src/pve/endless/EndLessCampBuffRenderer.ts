import { EndLessBuffRenderer } from './EndLessBuffRenderer';
import { nextWave } from './nextWave';

/** A buff for the next wave of a layer. */
export class EndLessCampBuffRenderer extends EndLessBuffRenderer {
  onBtnFightHandler(): void {
    nextWave(this.data.id, this.data);
  }
}
