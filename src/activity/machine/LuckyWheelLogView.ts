import { RoleModel } from '../../role/RoleModel';
import { BoxLotteryLogView } from './BoxLotteryLogView';

/** Who has turned what out of the wheels. */
export class LuckyWheelLogView extends BoxLotteryLogView {
  protected override records(isOwn: boolean): string[] {
    const { list = [] } = this._model.luckDishLogData;
    return list.filter(({ uid }) => !isOwn || RoleModel.checkSelfUid(uid)).map(({ text }) => text).reverse();
  }
}
