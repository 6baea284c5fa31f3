import { BaseController } from '../../framework/event/BaseController';
import { ChampionCtrl } from '../contest/ChampionCtrl';
import { Contest } from '../contest/championRecords';
import { TopTeamModel } from './TopTeamModel';

const c_type = Contest.TOP_TEAM;

/** The contest of the best teams of three players. Its matches and stakes are those of all contests. */
export class TopTeamCtrl extends BaseController<TopTeamModel> {
  constructor() {
    super(TopTeamModel.ins());
  }

  sendEnterMsg(): void {
    this.send(4867, { c_type }, (times) => this.model.postEnter(times));
  }

  sendBetMsg(uid: string, coins: number): void {
    ChampionCtrl.ins().sendBetMsg(c_type, uid, coins);
  }
}
