import { BaseController } from '../../../framework/event/BaseController';
import { SoulSpulseModel } from './SoulSpulseModel';

/** Asks for the soul maps, and lights their points. */
export class SoulSpulseCtrl extends BaseController<SoulSpulseModel> {
  constructor() {
    super(SoulSpulseModel.ins());
    this.listen(2118, (push) => this.model.postSpulseMapInfo(push));
    this.listen(2119, (push) => this.model.postSpulseAllMap(push));
  }

  sendSpulseAllMapInf(): void {
    this.send(2127, {}, (reply) => this.model.postSpulseAllMap(reply));
  }

  sendSpulseMapInfo(map_no: number): void {
    this.send(2120, { map_no }, (reply) => this.model.postSpulseMapInfo(reply));
  }

  /** The server then tells how much soul power there is and was spent. */
  sendSpulseSetSoulPower(): void {
    this.send(2126, {});
  }

  sendSpulseUnLockPoint(map_no: number, points: number[]): void {
    this.send(2116, { map_no, points }, (reply) => this.model.postSpulseUnLockPoint(reply));
  }

  /** All points of all maps go out. */
  sendSpulseResetAllMap(): void {
    this.send(2117, {}, () => this.model.postSpulseResetAllMap());
  }
}
