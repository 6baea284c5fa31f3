import { BaseController } from '../../framework/event/BaseController';

/** What developers ask of the server, and how they want to see the game. */
export class GMCtrl extends BaseController {
  /** 1: the tips of items tell their numbers. */
  dbgItemTips = 0;

  constructor() {
    super(undefined);
  }

  /** Has the server do something; `told` hears what it says to that. */
  command(text: string, told?: (text: string) => void): void {
    this.send(3101, { text }, (reply) => told?.(reply.text));
  }

  /** Puts items into the bag. */
  gmAdd(itemNo: number, count: number): void {
    this.command(`give ${itemNo} ${count}`);
  }

  /** Buys something without paying. */
  gmCharge(rechargeId: number, price: number): void {
    this.command(`charge ${rechargeId} ${price}`);
  }
}
