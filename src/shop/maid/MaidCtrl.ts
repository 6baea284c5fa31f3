/*
 * Asks for the maid's shops or sends changes to them. Either reply goes to postMaidShop, which
 * replaces shops and bought whole; a list left out becomes empty.
 */
import type { maid } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { MaidModel } from './MaidModel';

/** The maid goes shopping: the player says what for. */
export class MaidCtrl extends BaseController<MaidModel> {
  constructor() {
    super(MaidModel.ins());
  }

  maidshopReq(): void {
    this.send(2427, {}, (reply) => this.model.postMaidShop(reply));
  }

  maidshopModifyReq(shops: maid.ShopChange[]): void {
    this.send(2428, { shops }, (reply) => this.model.postMaidShop(reply));
  }
}
