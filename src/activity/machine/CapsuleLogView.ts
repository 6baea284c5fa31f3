import { RoleModel } from '../../role/RoleModel';
import { BoxLotteryLogView } from './BoxLotteryLogView';

/** Who has won a big prize of the machine. */
export class CapsuleLogView extends BoxLotteryLogView {
  protected override records(isOwn: boolean): string[] {
    const { record_info = [] } = this._model.capsLogInfo, shown = record_info.filter(({ uid }) => !isOwn || RoleModel.checkSelfUid(uid));
    return shown.map(({ reward_msg }) => reward_msg).reverse();
  }
}
