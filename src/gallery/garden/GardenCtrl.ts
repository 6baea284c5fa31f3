import { BaseController } from '../../framework/event/BaseController';
import { GardenModel } from './GardenModel';

export class GardenCtrl extends BaseController<GardenModel> {
  constructor() {
    super(GardenModel.ins());
  }

  askBeds() {
    this.send(9101, {}, ({ beds }) => this.model.setBeds(beds ?? []));
  }

  /** The server refuses a bed that is still wet; the connection tells the player. */
  water(id: number) {
    this.send(9102, { id }, ({ beds }) => this.model.setBeds(beds ?? []));
  }
}
