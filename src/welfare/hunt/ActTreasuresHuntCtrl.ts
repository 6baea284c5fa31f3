/*
 * Sends the four requests of the treasure hunts, numbered 466 to 469, and hands each answer to the
 * matching method of the model. The callers get nothing back: a view learns of the outcome when
 * the model posts the changed hunt.
 */
import { BaseController } from '../../framework/event/BaseController';
import { ActTreasuresHuntModel } from './ActTreasuresHuntModel';

/** Treasure hunts: boxes, draws with tickets, and another grand prize. */
export class ActTreasuresHuntCtrl extends BaseController<ActTreasuresHuntModel> {
  constructor() {
    super(ActTreasuresHuntModel.ins());
  }

  requestMainUI(kind: number): void {
    this.send(466, { kind }, (body) => this.model.updateInfo(body));
  }

  requestBox(kind: number, index: number): void {
    this.send(467, { kind, index }, (body) => this.model.updateBoxInfo(body));
  }

  requestLottery(kind: number, cnt: number): void {
    this.send(468, { kind, cnt }, (body) => this.model.updateLotteryInfo(body));
  }

  requestRefresh(kind: number): void {
    this.send(469, { kind }, (body) => this.model.updateRefreshInfo(body));
  }
}
