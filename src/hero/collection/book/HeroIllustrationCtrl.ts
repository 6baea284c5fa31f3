/*
 * Fetches the numbers of known heroes and hands them to the model, which replaces its old ones and
 * tells its observers.
 */
import { BaseController } from '../../../framework/event/BaseController';
import { HeroIllustrationModel } from './HeroIllustrationModel';

/** Asks the server about the handbook. */
export class HeroIllustrationCtrl extends BaseController<HeroIllustrationModel> {
  constructor() {
    super(HeroIllustrationModel.ins());
  }

  heroManualInfo(): void {
    this.send(3640, {}, ({ heroNos }) => this.model.setKnown(heroNos));
  }
}
