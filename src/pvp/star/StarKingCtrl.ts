/*
 * Sends the requests of the star king and hands the answers to StarKingModel, whose post methods
 * pass them on. Stakes take another way, through ChampionCtrl, with the type of this contest put
 * in.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ChampionCtrl } from '../contest/ChampionCtrl';
import { Contest } from '../contest/championRecords';
import { StarKingModel } from './StarKingModel';

const c_type = Contest.STAR_KING;

/** The contest of the strongest three teams. Its matches and stakes are those of all contests. */
export class StarKingCtrl extends BaseController<StarKingModel> {
  constructor() {
    super(StarKingModel.ins());
  }

  sendMainUIMsg(): void {
    this.send(4867, { c_type }, (times) => this.model.postMainUI(times));
  }

  sendRecordsMsg(): void {
    this.send(4819, { c_type }, ({ binfo = [] }) => {
      // battle_time is copied to time, the field by which StarKingRecordView sorts. An answer
      // without binfo posts an empty list.
      this.model.postRecords({ records: binfo.map((one) => ({ ...one, time: one.battle_time })) });
    });
  }

  sendBetMsg(uid: string, coins: number): void {
    ChampionCtrl.ins().sendBetMsg(c_type, uid, coins);
  }
}
