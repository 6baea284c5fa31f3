/*
 * Holds the garden's beds. `setBeds` stores them before it dispatches, so listeners read the new
 * ones; the red point is on while some bed is dry.
 */
import type { garden } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { postRedPoint } from '../../framework/event/marks';

export class GardenModel extends BaseModel {
  beds: garden.Bed[] = [];

  setBeds(beds: garden.Bed[]) {
    this.beds = beds;
    this.dispatch('BEDS_CHANGE');
    this.postDry();
  }

  @postRedPoint(1)
  postDry() {
    return this.beds.some((bed) => bed.dry);
  }
}
