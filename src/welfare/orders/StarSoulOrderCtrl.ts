import { BaseController } from '../../framework/event/BaseController';
import { RewardModel } from '../../ui/reward/RewardModel';
import { StarSoulOrderModel } from './StarSoulOrderModel';

/** Orders: asks which one runs and how far it is, takes what its levels bring, and buys levels. */
export class StarSoulOrderCtrl extends BaseController<StarSoulOrderModel> {
  constructor() {
    super(StarSoulOrderModel.ins());
    this.listen(1304, (body) => {
      this.model.postExit(body);
      this.model.postTaskTimeOut(body.act_type);
    });
    this.listen(1305, (body) => this.model.postRew(body));
  }

  /** An order that the server refuses to tell of does not run. */
  sendMainMsg(type: number): void {
    const refused = () => this.model.postMain({ act_type: type, is_open: false, end_time: 0 });
    this.send(1302, { act_type: type }, (body) => this.model.postMain(body), refused);
  }

  sendRewMsg(type: number): void {
    this.send(1300, { act_type: type }, (body) => this.model.postRew(body));
  }

  sendGetRewMsg(grade: number, type: number): void {
    this.send(1301, { act_type: type, soul_grade: grade }, (body) => {
      this.model.postGetRew(body);
      RewardModel.ins().showRewardInfo(body.rinfo);
    });
  }

  /** All that can be taken. */
  sendOneGetMsg(type: number): void {
    this.send(2033, { act_type: type }, ({ info, rinfo }) => {
      this.model.postRew(info);
      RewardModel.ins().showRewardInfo(rinfo);
    });
  }

  /** Buys so many levels. */
  sendUpMsg(count: number, type: number): void {
    this.send(1303, { act_type: type, count }, ({ info }) => this.model.postRew(info));
  }
}
