import { BaseController } from '../../framework/event/BaseController';
import { DestinyModel } from './DestinyModel';

/** Asks the server about destiny. What changes comes into the bag before each answer. */
export class DestinyCtrl extends BaseController<DestinyModel> {
  constructor() {
    super(DestinyModel.ins());
  }

  /** Whoever wears it. */
  sendWearMsg(heroId: number, equip_id: number): void {
    this.send(2151, { heroId, equip_id }, (reply) => this.model.postWear(reply));
  }

  sendOffMsg(equip_id: number): void {
    this.send(2250, { equip_id }, (reply) => this.model.postOff(reply));
  }

  sendUpStarMsg(equip_id: number): void {
    this.send(2153, { equip_id }, (reply) => this.model.postUpStar(reply));
  }

  /** The values in these places stay. */
  sendWashMsg(equip_id: number, locks: number[]): void {
    this.send(2152, { equip_id, locks }, (reply) => this.model.postWash(reply));
  }

  sendLockMsg(equip_id: number, locks: number[], done?: () => void): void {
    this.send(2157, { equip_id, locks }, (reply) => {
      this.model.postLock(reply);
      done?.();
    });
  }
}
