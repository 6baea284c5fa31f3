import { BaseController } from '../../framework/event/BaseController';
import { WeeklyCardModel } from './WeeklyCardModel';

/** Asks for the weekly cards, and takes what their days bring. */
export class WeeklyCardCtrl extends BaseController<WeeklyCardModel> {
  constructor() {
    super(WeeklyCardModel.ins());
    this.listen(783, (card) => this.model.setInfo(card));
  }

  /** 0 asks for the first one that is open. */
  reqInfo(card: number): void {
    this.send(780, { weekcard_no: card }, (info) => this.model.setInfo(info));
  }

  sendGetInfo(card: number, day: number): void {
    this.send(781, { weekcard_no: card, day }, (info) => this.model.setInfo(info));
  }
}
