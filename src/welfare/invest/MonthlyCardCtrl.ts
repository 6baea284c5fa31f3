import { BaseController } from '../../framework/event/BaseController';
import { onNews } from '../../framework/event/onNews';
import { GameSceneModel } from '../../role/GameSceneModel';
import { type CardInfo, MonthlyCardModel } from './MonthlyCardModel';

/** Asks for the monthly cards, and takes what they bring each day. */
export class MonthlyCardCtrl extends BaseController<MonthlyCardModel> {
  constructor() {
    super(MonthlyCardModel.ins());
    // Either a list, which may be empty, or one card.
    this.listen(436, (body) => (body.id ? this.model.updateCardInfo(body as CardInfo) : this.model.updateInfo(body)));
    // What a card brings can be taken again.
    onNews(GameSceneModel.ins().newDay, this.requestUIInfo, this);
  }

  requestUIInfo(): void {
    this.send(399, {}, (body) => this.model.updateInfo(body));
  }

  requestDayReward(id: number): void {
    this.send(507, { id }, (body) => this.model.updateInfo(body));
  }
}
