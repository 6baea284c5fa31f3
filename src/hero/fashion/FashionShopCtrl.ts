/*
 * Sends the skin shop's requests and hands the answers to FashionShopModel, whose posts the shop
 * windows observe. A pushed purchase (1558) and the reply to a purchase request (1556) end in the
 * same post.
 */
import type { skinshop } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Vclose } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { FashionShopModel } from './FashionShopModel';

/** The skin shop. */
export class FashionShopCtrl extends BaseController<FashionShopModel> {
  constructor() {
    super(FashionShopModel.ins());
    this.listen(1558, (push) => this.model.postShopBuyBack(push));
  }

  sendSkinShopInfo(): void {
    this.send(1557, {}, (reply) => this.model.postShopUIBack(reply));
  }

  sendBuySkin(id: number): void {
    this.send(1556, { id }, (reply) => this.onShopBuyBack(reply, 0), (code) => this.onShopBuyBack(undefined, code));
  }

  /**
   * Code 0 means success. Any other shows the error and closes the confirm window, which would
   * otherwise go on waiting for postShopBuyBack.
   */
  private onShopBuyBack(reply: skinshop.S2c_buy | undefined, code: number) {
    if (!code) return this.model.postShopBuyBack(reply);
    Toast.popError(code);
    Vclose('FashionConfirmBuyView');
  }
}
